using Game.Data;

namespace Game.Battle;

/// <summary>Fires once after a delay, and dies when its time is up.</summary>
public sealed class AttackThenDie : CharacterBehaviour
{
    private float timeLeft;

    public required ValueConfigSearch Duration { get; init; }

    public required ValueConfigSearch DelayShoot { get; init; }

    public override void SetUp(ActorBase actor) => timeLeft = Duration.For(actor.Object);

    public override void OnActive(ActorBase actor)
    {
        Active = true;
        actor.Delay(DelayShoot.For(actor.Object), () => Shoot(actor));
    }

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active)
            return;

        if (timeLeft > 0)
        {
            timeLeft -= GameTime.Delta;
            return;
        }

        Active = false;
        (actor as Character)?.Dead();
    }

    private static void Shoot(ActorBase actor)
    {
        if (actor.FindClosestTarget() is { } target && actor.WeaponHandler is { } weapons)
            actor.AttackHandler?.Trigger((target.GetMidPos() - weapons.GetCurrentAttackPoint().Position).Unit(), target);
    }
}
