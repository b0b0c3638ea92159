/*
 * Draws a switch whose knob glides after IsOn: updates move a stored position towards 0 or 1, and
 * drawing converts it into a place.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>A switch with a sliding knob.</summary>
public sealed class UIToggle : Toggle
{
    private const float Way = 52;

    /// <summary>
    /// NaN until the first update, which then puts the knob straight into place without a slide.
    /// </summary>
    private float shown = float.NaN;

    public UIToggle()
    {
        Size = new Vector2(116, 64);
        Add(new UIButtonSound());
        Add(new UIButtonScalable { ScaleFactorIn = 0.95f, ScaleFactorOut = 1.05f });
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !IsUsable;
    }

    protected override void OnUpdate(float delta)
    {
        float place = IsOn() ? 1 : 0;
        // The remaining distance shrinks exponentially, so the speed does not depend on the frame
        // rate: a delta of 0.05 leaves about 37 %.
        shown = float.IsNaN(shown) ? place : place + (shown - place) * MathF.Exp(-20 * delta);
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Image(Sprites.Get(IsOn() ? "ui-kit-2/toggle.on" : "ui-kit-2/toggle.off"), Matrix3x2.Identity, area, Color.White);
        Vector2 knob = new(area.Left + 32 + Way * (float.IsNaN(shown) ? 0 : shown), area.Centre.Y);
        batch.Image(Sprites.Get("ui-kit-2/toggle.knob"), Matrix3x2.Identity, Bounds.Around(knob, new Vector2(64)), Color.White);
    }
}
