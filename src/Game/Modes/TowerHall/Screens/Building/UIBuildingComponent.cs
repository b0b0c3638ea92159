using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The base of the building panel's views: a column that slides in.</summary>
public abstract class UIBuildingComponent : Column
{
    protected UIBuildingComponent()
    {
        (Anchor, Align, Spacing) = (Anchor.Fill, Align.Stretch, 14);
        Add(new UIFadeOnEnable { Duration = 0.2f });
    }

    /// <summary>Takes the free space, so that the widgets after it are at the bottom.</summary>
    protected static Widget Spacer() => new() { Grow = 1 };

    /// <summary>The shields of two levels with an arrow between them.</summary>
    protected static Row LevelStep(int from, int to) => new()
    {
        Spacing = 18,
        Spread = Align.Center,
        Children = [new UILevelShield(() => from), new Image(Kit.Arrow) { Size = new Vector2(36) }, new UILevelShield(() => to)],
    };

    protected static Label Description(BuildingBase building) =>
        new() { Text = Fixed(LocalizeText.GetLocalize($"TowerHall/Description_{building.Type}")), Style = TextStyle.Body, Wraps = true };

    protected static Func<Phrase> Fixed(string text) => () => text;
}
