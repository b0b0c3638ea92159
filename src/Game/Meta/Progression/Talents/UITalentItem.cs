/*
 * Builds a card from two stacked sides and activates one of them by level. The labels and the bar
 * on the face read their fields through delegates, so a level change only has to go through Show.
 * UITalentPanel creates the cards and calls ShowUpgrade once a picked talent's icon has arrived.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A talent's card in the book. It lies face down until the talent is owned.</summary>
public sealed class UITalentItem : Widget
{
    private readonly TalentEntity entity;
    private readonly Image back = new("talents/card.back") { Anchor = Anchor.Fill };
    private readonly Image face;
    private int level;
    private string value = "";

    public UITalentItem(TalentEntity entity, int level)
    {
        this.entity = entity;
        IconPlace = new Image($"{AtlasName.Talent}/{entity.Quality}_View")
        {
            Size = new Vector2(104, 109),
            At = new Vector2(-90, 48),
            Children = [new Image($"{AtlasName.Talent}/{entity.StatKey}") { Size = new Vector2(68), At = new Vector2(0, 5) }],
        };
        // The bar's delegates must say this.level: the plain name would capture the constructor's
        // parameter and freeze the bar at the first level. The cast avoids integer division, so
        // level 2 of 5 fills 0.4.
        face = new Image("talents/card")
        {
            Anchor = Anchor.Fill,
            Children =
            [
                IconPlace,
                new Label { Text = () => value, Style = TextStyle.Title with { Color = Kit.Good }, Size = new Vector2(168, 52), At = new Vector2(54, 66) },
                new UIProgress { Size = new Vector2(168, 36), At = new Vector2(54, 16), Amount = () => (float)this.level / entity.MaxLevel, Text = () => $"{this.level} / {entity.MaxLevel}" },
                new Label { Key = $"Stat/{entity.StatKey}", Style = TextStyle.Label, Size = new Vector2(272, 34), At = new Vector2(0, -32) },
                new Label { Key = $"Talent/{entity.StatKey}", Style = TextStyle.Body with { Size = 20, LineHeight = 1.1f }, Wraps = true, Size = new Vector2(272, 50), At = new Vector2(0, -75) },
            ],
        };
        back.Add(new Image($"ui-kit-6/gem.{entity.Quality}") { Anchor = Anchor.Bottom, Size = new Vector2(40), At = new Vector2(0, 4) });
        Children = [back, face];
        Show(level);
    }

    /// <summary>
    /// Public because the panel aims the flying icon at it; the burst starts here too.
    /// </summary>
    public Widget IconPlace { get; }

    public void ShowUpgrade(int newLevel)
    {
        // Comes first, so that a card rising from level 0 to 1 has already turned its face up when
        // the effects play.
        Show(newLevel);
        this.Punch();
        Celebration.Burst(IconPlace, Kit.Good);
        Sounds.Play(AddressableName.SFX_Talent_Pick);
    }

    private void Show(int newLevel)
    {
        (level, value) = (newLevel, entity.GetValueText(newLevel));
        // From level 0 upwards exactly one side is active. The value text made for level 0 stays
        // on the hidden face.
        back.SetActive(level == 0);
        face.SetActive(level > 0);
    }
}
