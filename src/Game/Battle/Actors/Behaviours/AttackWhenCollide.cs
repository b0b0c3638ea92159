using System.Numerics;

namespace Game.Battle;

/// <summary>Makes the actor's body hurt and push the targets that touch it.</summary>
public class AttackWhenCollide : CharacterBehaviour
{
    private CollideAttackTrigger? trigger;

    /// <summary>Seconds between two hits on a target that stays in contact.</summary>
    public float Delay { get; init; } = 0.2f;

    /// <summary>Added to the size of the actor's body.</summary>
    public Vector2 OffScale { get; init; }

    public float PushForce { get; init; } = 10;

    public override void SetUp(ActorBase actor)
    {
        trigger ??= Host.Current.Templates.Create(CollideAttackTrigger.Address).Get<CollideAttackTrigger>();
        trigger.SetUp(actor, OffScale, PushForce, Delay);
    }

    public override void OnActive(ActorBase actor)
    {
        Active = true;
        trigger?.Object.SetActive(true);
    }

    public override void OnDeactivate(ActorBase actor)
    {
        base.OnDeactivate(actor);
        trigger?.Object.SetActive(false);
    }
}
