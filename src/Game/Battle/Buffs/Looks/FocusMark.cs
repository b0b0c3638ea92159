/*
 * Draws three arrows that circle the target of a FocusFireBuff. The buff's intensity drives both
 * halves: the fixed update watches it for the moment of locking, and the drawing turns it into
 * distance and size.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Arrows that close in on the target of a <see cref="FocusFireBuff"/> as its bonus grows, and lock with a click.</summary>
public sealed class FocusMark : BaseBuffObject
{
    private const int Arrows = 3;

    private readonly Sprite arrow = Sprites.Get("card-effects/focus");
    private bool isLocked;

    public FocusMark() => DrawLayer = DrawLayers.Effects;

    protected override void OnFixedUpdate(float step)
    {
        // Comparing with the last step plays the sound once per lock, and again only after the
        // intensity has dropped below 1.
        bool wasLocked = isLocked;
        isLocked = Buff.Intensity >= 1;

        if (isLocked && !wasLocked)
            Sounds.Play("Card/Lock");
    }

    protected override void DrawLook(Batch batch)
    {
        if (Buff.Intensity <= 0 || ((FocusFireBuff)Buff).LastActorDefender is not { IsEnabled: true, IsDead: false } target)
            return;

        for (int i = 0; i < Arrows; i++)
        {
            Matrix3x2 around = Placed(target.GetMidTransform().DrawPosition, 1, Seconds * 70 + 360f * i / Arrows);
            // From intensity 0 to 1 the distance shrinks from 1.7 to 1.
            batch.Sprite(arrow, Placed(new Vector2(1.7f - 0.7f * Buff.Intensity, 0), 0.6f + 0.4f * Buff.Intensity) * around);
        }
    }
}
