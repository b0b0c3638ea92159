namespace Game.Core;

/// <summary>Questions to enumerations.</summary>
public static class EnumExtension
{
    /// <summary>Whether two sets of flags share at least one.</summary>
    public static bool Contains<T>(this T mask, T target) where T : struct, Enum =>
        (Convert.ToInt64(mask) & Convert.ToInt64(target)) != 0;
}

public static class CoreEnumExtension
{
    /// <summary>The member of that name, or of that number. Any other text is an error.</summary>
    public static T ParseEnum<T>(this string text) where T : struct, Enum => Enum.Parse<T>(text);
}
