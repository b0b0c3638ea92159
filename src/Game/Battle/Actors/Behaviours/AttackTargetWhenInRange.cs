namespace Game.Battle;

/// <summary>Turns automatic fire on while there is a target.</summary>
public sealed class AttackTargetWhenInRange : CharacterBehaviour
{
    private const float CheckPause = 0.2f;

    private double lastCheck = double.NegativeInfinity;

    public override void OnActive(ActorBase actor) => Active = true;

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || Clock.Now - lastCheck <= CheckPause || actor.AttackHandler is not { } attack)
            return;

        lastCheck = Clock.Now;
        if (actor.Sensor?.CurrentTarget != null)
            attack.Active();
        else if (attack.CanTrigger)
            attack.Stop();
    }
}
