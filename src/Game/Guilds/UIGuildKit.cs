using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The small pieces and text styles that the guild screens share.</summary>
internal static class UIGuildKit
{
    public const string Parchment = "guild-hall/parchment";

    /// <summary>For headings on paper.</summary>
    public static readonly TextStyle Ink = new() { Size = 32, Color = TextStyle.Ink };

    public static readonly TextStyle InkBody = TextStyle.Body with { Color = Color.Hex("4A3340"), Size = 25, LineHeight = 1.15f };

    public static readonly Vector2 Left = new(0, 0.5f);

    public static Image Spinner(Func<bool> isLoading) =>
        new(Kit.Rays) { Name = "Spinner", Size = new Vector2(180), IsShown = isLoading, Components = [new Spinner { DegreesPerSecond = 180 }] };

    /// <summary>An icon followed by a short value.</summary>
    public static Row Fact(string icon, Func<Phrase> value, TextStyle style, float iconSize = 48) =>
        new() { Spacing = 8, Children = [new Image(icon) { Size = new Vector2(iconSize) }, new Label { Text = value, Style = style }] };

    public static Phrase Seats(Guild guild) => $"{guild.GuildMembers.Count}/{Guild.MaxMembers}";

    /// <summary>The key of the hint that explains how other players can join.</summary>
    public static string LonelyKey(GameGuildService guilds) => guilds.IsLocal ? "Guild/Hint_Local" : "Guild/Hint_Server";
}
