using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Stretches a prop while it rises or falls, and shows dust where it lands.</summary>
/// <param name="model">The picture that is stretched; the collider keeps its size.</param>
public sealed class PhysicObject(SceneObject model) : Component, IImpactListener
{
    /// <summary>Speeds are the body's velocity divided by its gravity.</summary>
    private const float TopSpeed = 5;

    private const float SpeedPerStretch = 3;
    private const float Easing = 0.4f;
    private const float SoftestImpact = 1;

    public event Action? Impacted;

    private Body Body => field ??= Get<Body>();

    public void OnImpact(Collider other, Vector2 normal, float speed)
    {
        if (speed <= SoftestImpact)
            return;

        Listeners.Call(Impacted);
        GameObjectSpawner.Get<EffectAbstract>("VFX_ImpactGround").Active(Position);
    }

    protected override void OnFixedUpdate(float step)
    {
        float gravity = Body.GravityFactor * -Physics.Gravity.Y;
        Vector2 velocity = gravity == 0 ? Vector2.Zero : Body.Velocity / gravity;
        if (velocity.Length() > TopSpeed)
            velocity *= TopSpeed / velocity.Length();

        float stretch = MathF.Abs(velocity.Y) / SpeedPerStretch;
        model.LocalScale = Vector2.Lerp(model.LocalScale, new Vector2(1 - stretch, 1 + stretch), Easing);
    }
}
