namespace Game.Battle;

/// <summary>Makes a body dynamic, also one that an earlier step has frozen in the air. It needs no caster.</summary>
/// <param name="body">Null for the nearest body on or above the chain's object.</param>
public sealed class ActorSetDynamicBodyTask(Body? body = null) : InstantTask
{
    protected override void Apply()
    {
        Body freed = body ?? Runner.Object.FindAbove<Body>() ?? throw GiveUp("needs a body");
        if (freed.Find<ActorBase>() is { } actor)
        {
            actor.Locks.SetBodyKind(BodyKind.Dynamic);
            actor.SkillWork.SetLock(actor.Locks.Body, false);
        }
        else
        {
            freed.Kind = BodyKind.Dynamic;
        }
    }
}
