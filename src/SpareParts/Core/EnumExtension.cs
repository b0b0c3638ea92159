namespace Game.Core;

/// <summary>Extension methods for enums.</summary>
public static class EnumExtension
{
    /// <summary>Whether two sets of flags share at least one flag.</summary>
    public static bool Contains<T>(this T mask, T target) where T : struct, Enum =>
        (Convert.ToInt64(mask) & Convert.ToInt64(target)) != 0;
}
