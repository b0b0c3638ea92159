using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Raises a whirlwind on the floor or ledge below the place where a lob has ended.</summary>
public sealed class LeaveWhirlwindOnHit : BaseHitTriggerAction
{
    /// <summary>The lob may have entered the ground already, so the search for it starts this far back.</summary>
    private const float BackSeconds = 0.04f;

    private readonly Whirlwind whirlwind = new();

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        Vector2 before = Position - Get<Body>().Velocity * BackSeconds;
        whirlwind.RaiseBelow(before, caster, Layers.Solid);
    }
}
