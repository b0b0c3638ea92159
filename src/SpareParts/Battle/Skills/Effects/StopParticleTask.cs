namespace Game.Battle;

/// <summary>Stops the particles on an object and below it.</summary>
public sealed class StopParticleTask(SceneObject? particleSystem) : InstantTask
{
    protected override void Apply() => particleSystem?.FindAllBelow<Particles>().ForEach(static particles => particles.Stop());
}
