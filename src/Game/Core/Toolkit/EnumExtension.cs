namespace Game.Core;

/// <summary>Extension methods for enums.</summary>
public static class EnumExtension
{
    /// <summary>Whether two sets of flags share at least one flag.</summary>
    public static bool Contains<T>(this T mask, T target) where T : struct, Enum =>
        (Convert.ToInt64(mask) & Convert.ToInt64(target)) != 0;
}

public static class CoreEnumExtension
{
    /// <summary>Parses a member's name or number. Throws for any other text.</summary>
    public static T ParseEnum<T>(this string text) where T : struct, Enum => Enum.Parse<T>(text);
}
