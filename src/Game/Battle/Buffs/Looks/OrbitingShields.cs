/*
 * Circles small shields round the owner of a buff. A listener for hits notes the time of the last
 * one, and the drawing derives the flash from it.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>One small shield for each level circles the owner, and flashes when the owner is hit.</summary>
public sealed class OrbitingShields : BaseBuffObject
{
    private const float FlashSeconds = 0.35f;

    private readonly Sprite shield = Sprites.Get("card-looks/shield");
    /// <summary>
    /// Minus infinity makes the flash 0 until the first hit.
    /// </summary>
    private double lastHit = double.NegativeInfinity;

    public OrbitingShields() => (DrawLayer, Order) = (DrawLayers.Hero, -2);

    protected override void OnEnabled()
    {
        base.OnEnabled();

        Listen(EventKey.GetHit, (hit, _) =>
        {
            if (hit.Defender == Buff.Caster)
                lastHit = GameTime.Now;
        });
    }

    protected override void DrawLook(Batch batch)
    {
        // Levels count from 0, so level 0 shows one shield.
        int count = Buff.BuffData.Level + 1;
        float flash = (float)Math.Max(1 - (GameTime.Now - lastHit) / FlashSeconds, 0);

        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(Seconds * 1.8f + MathF.Tau * i / count);
            Vector2 place = Middle + new Vector2(cos * 1.05f, sin * 0.45f) * Object.Parent!.LocalScale;
            // Shields low on the ellipse are drawn larger, 1.15 against 0.85 at the top, and so
            // seem nearer.
            batch.Sprite(shield, Placed(place, 1 - sin * 0.15f + flash * 0.7f), Color.White, flash);
        }
    }
}
