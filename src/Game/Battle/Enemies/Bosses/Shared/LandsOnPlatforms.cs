using Game.Core;

namespace Game.Battle;

/// <summary>Lets a thrown bullet hit the one-way platform that it falls onto. Other shots pass through platforms.</summary>
public sealed class LandsOnPlatforms : Component
{
    private Body Body => field ??= Get<Body>();

    protected override void OnFixedUpdate(float step)
    {
        if (Body.Velocity.Y < 0 && Physics.Ray(Position, Body.Velocity * step, Layers.Platform) != null)
            Get<InvokeHitByTrigger>().ActionImmediate();
    }
}
