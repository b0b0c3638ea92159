using Game.Core;

namespace Game.Battle;

/// <summary>A falling fist. It ends on the surface that its marker lies on, which may be a one-way ledge.</summary>
public sealed class SkyFist : BulletSimpleDamageObject
{
    /// <summary>At size 1.</summary>
    public const float Radius = 0.6f;

    /// <summary>The world height of its marker.</summary>
    public float LandingHeight { get; set; }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (Position.Y > LandingHeight + Radius / 2)
            return;

        GameObjectSpawner.Get<EffectAbstract>("VFX_ImpactGround").Active(Position with { Y = LandingHeight });
        Caster?.PlaySound("Boss/Slam");
        Camera.Main.Shake(0.12f, 0.2f);
        Object.SetActive(false);
    }
}
