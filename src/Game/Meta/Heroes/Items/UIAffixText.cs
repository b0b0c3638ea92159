using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One line of an item: lit with the gem of its rarity, or dim with a padlock until the item reaches that rarity.</summary>
public sealed class UIAffixText : Plate
{
    private static readonly TextStyle Lit = TextStyle.Label with { Size = 28 };
    private static readonly TextStyle Dim = TextStyle.Body with { Size = 25, Color = Color.Hex("A79CD6"), LineHeight = 1.1f };

    public UIAffixText(BaseAffix affix, ERarity rarity, bool isUnlocked) : base(isUnlocked ? Kit.Row : Kit.Well)
    {
        IsUnlocked = isUnlocked;
        Height = 76;
        string description = affix.GetDescription();
        Image gem = new($"{AtlasName.Affix}/{rarity}") { Size = new Vector2(52), Tint = isUnlocked ? Color.White : Color.Hex("9C94B8") };
        if (!isUnlocked)
            gem.Add(new Image($"{AtlasName.Affix}/{rarity}_Lock") { Size = new Vector2(32), At = new Vector2(16, -12) });

        Add(new Row
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(18, 4, 18, 6),
            Spacing = 18,
            Children = [gem, new Label { Text = () => description, Style = isUnlocked ? Lit : Dim, Wraps = true, Grow = 1, TextAlign = new Vector2(0, 0.5f) }],
        });
    }

    public bool IsUnlocked { get; }
}
