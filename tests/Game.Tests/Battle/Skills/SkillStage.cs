using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Viewer;

namespace Game.Tests;

/// <summary>A host with a <see cref="SkillArena"/>: the hero stands 6 units to the left of the caster.</summary>
internal sealed class SkillStage : IDisposable
{
    private int casters;

    public SkillStage()
    {
        Host = Startup.Start(new HostOptions());
        StepSamples.Register(Host.Templates);
        Arena = new SkillArena();
    }

    public Host Host { get; }

    public SkillArena Arena { get; }

    public Character Hero => Arena.Hero;

    public void Dispose() => Host.Dispose();

    public static SkillBullet Ball(float velocity = 1) => new(EnemyShots.Ball) { BulletVelocity = velocity };

    /// <summary>Returns once the caster has found the hero.</summary>
    public Character Add(EnemyTemplate template)
    {
        string address = $"Test/Caster{++casters}";
        Host.Templates.Add(address, template.Build);
        Character caster = Arena.AddCaster(address);
        RunUntil(() => caster.FindClosestTarget() != null);
        return caster;
    }

    public Character Add(params BaseSkill[] skills) => Add(StepCasters.Walker() with { Skills = skills });

    public Character Cast(params BaseTask[] steps) => Cast(StepCasters.Walker(steps));

    public Character Cast(EnemyTemplate template)
    {
        Character caster = Add(template);
        Assert.True(caster.SkillEngine.CastSkill(0));
        return caster;
    }

    public void Finish(Character caster, double seconds = 10) => RunUntil(() => !caster.SkillEngine.IsBusy, seconds);

    public void RunUntil(Func<bool> condition, double seconds = 10) => Assert.True(Host.RunUntil(condition, seconds), "The awaited moment never came.");

    /// <summary>The copies of a template that are in the scene, oldest first.</summary>
    public List<SceneObject> Flying(string address = EnemyShots.Ball)
    {
        List<SceneObject> found = [];
        Host.Copies.FindInUse(address, found);
        return found;
    }

    public string[] LogLines(string containing) => [.. Host.Log.Lines.Select(line => line.Text).Where(text => text.Contains(containing))];
}
