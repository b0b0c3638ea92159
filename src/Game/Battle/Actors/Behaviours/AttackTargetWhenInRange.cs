namespace Game.Battle;

/// <summary>Lets the gun fire by itself while there is somebody to fire at.</summary>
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
