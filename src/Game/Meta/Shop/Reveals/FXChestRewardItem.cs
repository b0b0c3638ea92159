/*
 * Draws a find with a glow, a loot slot and optionally rays and a name, coloured by rarity.
 * FXChestScroller creates it hidden at the spot where its strip will stop, reads its Picture to
 * line up the strip, and calls Active when the strip comes to rest.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A find on which a strip has stopped, in the light of its rarity.</summary>
public sealed class FXChestRewardItem : Widget
{
    /// <summary>How far a name may reach beyond each side of its find, where two lie side by side.</summary>
    private const float NameOverhang = 60;

    private static readonly Color HeroFragmentColor = Color.Hex("4FD8E8");

    public FXChestRewardItem(LootParams loot, float tileWidth, bool hasName)
    {
        Loot = loot;
        IsActive = false;
        Size = new Vector2(tileWidth);
        // Heroes count as legendary and equipment brings its own rarity; anything else has none,
        // which gives it the fragment colour. Comparing a missing rarity with Epic yields false,
        // so such loot is never rare.
        ERarity? rarity = loot.Data is HeroData ? ERarity.Legendary : (loot.Data as EquipmentData)?.Rarity;
        Light = rarity?.GetColor() ?? HeroFragmentColor;
        IsRare = rarity >= ERarity.Epic;
        Picture = LootLook.Of(loot.Data).Picture;
        Add(new Image("gear/glow") { Size = new Vector2(tileWidth * 2.4f), Tint = Light });
        if (IsRare || hasName)
            Add(new Image("gear/rays") { Size = new Vector2(tileWidth * 2.9f), Tint = Light.Mixed(Color.White, 0.4f), Components = [new Spinner { DegreesPerSecond = 24 }] });
        Add(UILootSlot.Create(loot.Data!, tileWidth, hasTooltip: false));
        if (hasName)
            Add(new Label { Text = NameOf(loot.Data!), Style = TextStyle.Title, At = new Vector2(0, -tileWidth * 0.53f - 34), Margin = new Edges(-NameOverhang, 0) });
    }

    public LootParams Loot { get; }

    public Sprite? Picture { get; }

    public Color Light { get; }

    public bool IsRare { get; }

    public void Active()
    {
        SetActive(true);
        WidgetEffect thud = AddEffect();
        // The find lands by shrinking from 1.5 times its size to normal within 0.3 seconds.
        Tweens.Count(this, 1.5f, 1, 0.3f, scale => thud.Scale = new Vector2(scale)).With(Ease.OutBack);
        Celebration.Burst(this, Light);
        if (IsRare)
            Celebration.Confetti(this);
    }

    /// <summary>
    /// The name is looked up once, and the returned function repeats that string.
    /// </summary>
    private static Func<Phrase> NameOf(ILootData data)
    {
        string name = data switch
        {
            EquipmentData item => LocalizeText.GetLocalize($"Equipment_Name/{item.IdString}"),
            HeroData hero => LocalizeText.GetLocalize(hero.HeroType),
            ResourceData resource => resource.Resource.GetLocalize(),
            _ => data.ToText(),
        };
        return () => name;
    }
}
