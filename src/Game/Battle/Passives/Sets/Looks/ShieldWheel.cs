/*
 * Draws the shield of the wearer's PirateArmorPassive, whose Strength and CurrentDuration are read
 * at each draw. The GetHit listener only notes the time of the last hit, from which Draw works out
 * a brief flash.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The pirate armour's shield: a ship's wheel around the wearer that pales as it is worn down and blinks before it ends.</summary>
public sealed class ShieldWheel : Graphic
{
    private const float BlinksFor = 1.5f;
    private const float FlashSeconds = 0.25f;

    private readonly Sprite wheel = Sprites.Get("gear-looks/wheel");
    /// <summary>
    /// Before the first hit the elapsed time is infinite, so the flash is held at 0.
    /// </summary>
    private double lastHit = double.NegativeInfinity;

    public ShieldWheel() => (DrawLayer, Order) = (DrawLayers.Hero, -4);

    public override Bounds Bounds => Bounds.Around(Position, new Vector2(4));

    private PirateArmorPassive Armor => field ??= Get<PirateArmorPassive>();

    public override void Draw(Batch batch)
    {
        if (Armor.Strength <= 0)
            return;

        // Fades from 1 to 0: 0.1 seconds after a hit it is 0.6.
        float flash = (float)Math.Max(1 - (Clock.Now - lastHit) / FlashSeconds, 0);
        // In the last 1.5 seconds the factor swings between 0.2 and 1.
        float blink = Armor.CurrentDuration < BlinksFor ? 0.6f + 0.4f * MathF.Sin(Armor.CurrentDuration * 25) : 1;
        Matrix3x2 matrix = Matrix3x2.CreateScale(1.05f + flash * 0.12f)
            * Matrix3x2.CreateRotation((Clock.Now * 0.7).Within(Math.Tau))
            * Matrix3x2.CreateTranslation(Object.DrawPosition);
        batch.Sprite(wheel, matrix, Color.White.WithAlpha((0.45f + 0.55f * Armor.Strength) * blink), flash);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen(EventKey.GetHit, (hit, _) =>
        {
            if (hit.Defender == Armor.Caster)
                lastHit = Clock.Now;
        });
    }
}
