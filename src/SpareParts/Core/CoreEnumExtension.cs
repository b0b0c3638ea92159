namespace Game.Core;

public static class CoreEnumExtension
{
    /// <summary>Parses a member's name or number. Throws for any other text.</summary>
    public static T ParseEnum<T>(this string text) where T : struct, Enum => Enum.Parse<T>(text);
}
