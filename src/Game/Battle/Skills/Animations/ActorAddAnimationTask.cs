namespace Game.Battle;

/// <summary>Plays an animation of the caster after what its track is playing.</summary>
public sealed class ActorAddAnimationTask(string animation) : ActorSetAnimationTask(animation)
{
    protected override StepAnimation Start(string name) => Queue(name, Track, IsLoop);
}
