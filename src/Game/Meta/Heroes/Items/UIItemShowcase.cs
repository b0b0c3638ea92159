/*
 * Layers a glow, turning rays, the item's slot and a particle emitter into one display. Show only
 * changes the slot's item; the tints read the slot's rarity through Light, so the rays follow
 * without further calls. Celebrate plays on top of the idle floating, which OnUpdate drives.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One item as a large tile that floats on turning rays in the colour of its rarity.</summary>
public sealed class UIItemShowcase : Widget
{
    private const float TileWidth = 150;

    private readonly UIInventorySlot slot;
    /// <summary>
    /// Two separate effects on the same slot: OnUpdate keeps writing the shift of one while
    /// Celebrate animates the scale of the other, so neither overwrites the other.
    /// </summary>
    private readonly WidgetEffect floating;
    private readonly WidgetEffect pop;
    private readonly Image flash;
    private readonly Particles sparks = GearEffects.Enhanced();

    /// <param name="width">The width of the tile; the rays reach beyond it.</param>
    public UIItemShowcase(float width)
    {
        Size = new Vector2(width);
        TouchMode = TouchMode.Transparent;
        flash = new Image("gear/tile.cover") { Anchor = Anchor.Fill, Margin = new Edges(0, 0, 0, 7), IsGlow = true, Alpha = 0 };
        // The slot keeps its fixed tile width and is enlarged by a ratio; a width of 300 gives 300
        // / 150 = 2.
        slot = new UIInventorySlot { TileWidth = TileWidth, Origin = width / TileWidth, IsFocusable = false, Children = [flash] };
        (floating, pop) = (slot.AddEffect(), slot.AddEffect());
        Children =
        [
            new Image("gear/glow") { Size = new Vector2(width * 2.1f), TintOf = () => Light.WithAlpha(0.6f), IsGlow = true },
            new Image("gear/rays") { Size = new Vector2(width * 2.1f), TintOf = () => Light.WithAlpha(0.6f), IsGlow = true, Components = [new Spinner { DegreesPerSecond = 14 }] },
            slot,
            new Widget { Components = [sparks] },
        ];
    }

    private Color Light => slot.Rarity.GetColor();

    public void Show(EquippableItem? item) => slot.ShowItem(item);

    /// <summary>Flashes, swells and throws sparks.</summary>
    public void Celebrate()
    {
        sparks.Play(slot.Rarity);
        flash.Alpha = 0.9f;
        flash.FadeTo(0, 0.35f);
        Tweens.Count(this, 1.18f, 1, 0.35f, scale => pop.Scale = new Vector2(scale)).With(Ease.OutBack);
    }

    protected override void OnUpdate(float delta) => floating.Shift = new Vector2(0, 4 * (float)Math.Sin(RealTime.Now * 2));
}
