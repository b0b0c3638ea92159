using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The usual skill: a list of steps that run from top to bottom. The cooldown starts when they stop, for whatever reason.</summary>
public class MultiTaskSkill(int id) : BaseSkill(id)
{
    private TaskRunner? runner;

    public required IReadOnlyList<BaseTask> Steps { get; init; }

    /// <summary>Seconds, multiplied by the caster's cooldown stat.</summary>
    public ValueConfigSearch CooldownSkillValue { get; init; } = 0;

    /// <summary>How often it can be cast; 0 for no limit.</summary>
    public ValueConfigSearch MaxCastTime { get; init; } = 0;

    /// <summary>A second skill whose cooldown restarts whenever this one ends.</summary>
    public BaseSkill? SkillConnectCooldownWhenSkillCompleted { get; init; }

    public BaseTask? CurrentTask => runner?.CurrentTask;

    /// <summary>Null for a skill without a limit.</summary>
    public int? CastsLeft => CastLimit == 0 ? null : Math.Max(CastLimit - TotalCast, 0);

    private int CastLimit => Caster == null ? 0 : MaxCastTime.IntFor(Caster);

    public override void Initialize(ActorBase actor)
    {
        runner?.StopTask();
        GetCooldownStat().BaseValue = CooldownSkillValue.For(actor) * actor.Stats.GetValue(StatKey.Cooldown, 1);
        base.Initialize(actor);
    }

    public override void Cast()
    {
        if (Steps.Count == 0 || Caster is not { } caster || runner is not { IsEnabled: true }
            || !Host.Current.GetOrAdd<CheckedSkills>().IsValid(caster.Object, runner.Object, this))
        {
            OnCompleteSkill();
            return;
        }

        if (CastsLeft == 0)
            return;

        TotalCast++;
        base.Cast();
        runner.RunTask();
        Messenger.Broadcast(EventKey.OnCastSkill, caster, TotalCast - 1, CastLimit, Id);
    }

    /// <summary>For tools: runs one step alone, as a cast that is neither counted nor announced.</summary>
    public void CastStep(int index)
    {
        Stop();
        if (runner is not { IsEnabled: true } || (uint)index >= Steps.Count)
            return;

        base.Cast();
        runner.RunTask(index, index);
    }

    public override void Stop()
    {
        base.Stop();
        runner?.StopTask();
    }

    protected internal override void AttachTo(SceneObject holder)
    {
        runner = holder.Add(new TaskRunner(Steps) { Skill = this });
        runner.OnComplete += OnCompleteSkill;
    }

    private void OnCompleteSkill()
    {
        base.Stop();
        StartCooldown();
        SkillConnectCooldownWhenSkillCompleted?.StartCooldown();
    }
}
