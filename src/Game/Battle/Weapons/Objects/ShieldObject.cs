using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A shield in front of an actor: it reduces the damage of hits that land close to it on the side that the actor faces.</summary>
/// <param name="dmgDecreasePercent">0.3 takes away 30 %.</param>
public sealed class ShieldObject(ActorBase caster, float dmgDecreasePercent) : ObjectBase
{
    private const float Reach = 3;
    private const float FlashSeconds = 0.45f;
    private const float RestingAlpha = 0.7f;

    private double lastHit = double.NegativeInfinity;

    private SpriteGraphic EffShield => field ??= Get<SpriteGraphic>();

    /// <summary>Spawn it at the actor's middle.</summary>
    public static SceneObject Create(ActorBase caster, float dmgDecreasePercent) => new("Shield")
    {
        LocalPosition = new Vector2(0.55f, 0),
        Components = [new ShieldObject(caster, dmgDecreasePercent), new SpriteGraphic("gear-looks/guard") { DrawLayer = DrawLayers.Hero, Order = 3 }],
    };

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Guard);

    protected override void OnLateUpdate(float delta)
    {
        float flash = (float)Math.Max(1 - (Clock.Now - lastHit) / FlashSeconds, 0);
        EffShield.Tint = Color.White.WithAlpha(MathF.Min(RestingAlpha + flash * 2, 1));
        Object.LocalScale = new Vector2(1 + flash * 0.3f);
    }

    private void Guard(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (defender != caster)
            return;

        lastHit = Clock.Now;

        // Melee hits and contact damage have no hit position, so the attacker's position is used.
        Vector2 place = hit.PosHit == DamageSource.Nowhere && attacker != null ? attacker.GetMidPos() : hit.PosHit;
        Vector2 offset = place - defender.GetMidPos();
        if (offset.Length() <= Reach && (offset.X >= 0) == (defender.GetLookDirection().X >= 0))
            hit.AddModifier(new StatModifier(EStatMod.PercentAdd, -dmgDecreasePercent));
    }
}
