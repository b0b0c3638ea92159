using System.Collections.Concurrent;
using Engine;
using Game.Battle;
using Viewer;

namespace Game.Tests;

public sealed class SkillTrialTests
{
    /// <summary>Each step gets one of the disturbances here; "./bench skills" gives each step all of them.</summary>
    [Fact]
    public void No_enemy_and_no_sample_hangs_or_leaves_anything_behind_when_it_is_disturbed()
    {
        Disturbance[] all = Enum.GetValues<Disturbance>();
        ConcurrentQueue<string> findings = [];
        Parallel.ForEach(SkillTrial.FindCasters().Index().Chunk(16), casters =>
        {
            using SkillTrial trial = new();
            foreach ((int index, string address) in casters)
                trial.Run(address, step => [all[(index + step) % all.Length]]);
            foreach (string finding in trial.Findings)
                findings.Enqueue(finding);
        });

        Assert.True(findings.IsEmpty, string.Join('\n', findings));
    }

    [Fact]
    public void Every_kind_of_step_is_used_by_a_template_or_shown_by_a_sample()
    {
        using SkillStage stage = new();
        Templates templates = stage.Host.Templates;
        IEnumerable<BaseTask> used =
            from address in templates.Addresses.ToArray()
            where !address.StartsWith("Map/", StringComparison.Ordinal)
            let built = templates.Create(address)
            let skills = built.Find<SkillEngine>()?.AllSkills.OfType<MultiTaskSkill>() ?? []
            from step in SkillTrial.Flatten([.. skills.SelectMany(skill => skill.Steps), .. built.FindAllBelow<TaskRunner>(withInactive: true).SelectMany(chain => chain.Tasks)])
            select step;

        IEnumerable<Type> kinds = typeof(SkillTask).Assembly.GetTypes().Concat(typeof(JumpSkillTask).Assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(BaseTask)) && !type.IsAbstract);
        Assert.Empty(kinds.Except(used.Select(step => step.GetType())));
    }

    [Fact]
    public void Trial_reports_a_step_that_forgets_its_undo()
    {
        using SkillTrial trial = new();
        Host.Current.Templates.Add("Test/Careless", () => StepCasters.Walker(new CarelessTask()).Build());

        trial.Run("Test/Careless", _ => [Disturbance.Interrupt]);
        Assert.Contains(trial.Findings, finding => finding.EndsWith("left lock on Movement", StringComparison.Ordinal));
        Assert.Contains(trial.Findings, finding => finding.EndsWith("of AimLine", StringComparison.Ordinal));
    }

    private sealed class CarelessTask : SkillTask
    {
        protected override async Task Act()
        {
            IDisposable hold = Caster.Locks.Movement.Hold();
            AimLine line = SkillBullet.Place<AimLine>(AimLine.Address, default);
            line.SetUp(Caster.Object, default, 0);
            await Wait(1);
            hold.Dispose();
            line.Hide();
        }
    }
}
