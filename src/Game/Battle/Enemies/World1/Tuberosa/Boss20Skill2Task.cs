using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Tuberosa: charges, then spawns a mini boss and lifts it above the caster. Once begun, the lift outlives the step.</summary>
public sealed class Boss20Skill2Task : SkillTask
{
    private const int SummonTrack = 1;

    private Character? child;

    /// <summary>Seconds between the end of the first charge animation and the summoning animation.</summary>
    public float DelayTime { get; init; } = 1;

    /// <summary>How far above the caster's middle the mini boss is lifted.</summary>
    public ValueConfigSearch HeightThrow { get; init; } = new("[{0}]Summon_Height");

    /// <summary>Seconds that the lift takes.</summary>
    public ValueConfigSearch TimeThrow { get; init; } = new("[{0}]Summon_LiftTime");

    public string ChargeAnim1 { get; init; } = "summon/start";

    public string ChargeAnim2 { get; init; } = "summon/loop";

    public string Animation { get; init; } = "summon";

    /// <summary>A row of the enemy table.</summary>
    public string PregnantEnemy { get; init; } = "MiniBoss_20";

    public bool HasLivingChild => child is { IsAlive: true, IsDead: false };

    public override void Check(SkillCheck check)
    {
        check.Animation(ChargeAnim1);
        check.Animation(ChargeAnim2);
        check.Animation(Animation, StepAnimation.ATTACK_TRACKING);
        check.Template($"Enemy/{PregnantEnemy}");
    }

    protected override async Task Act()
    {
        await Play(ChargeAnim1).UntilOver();
        Play(ChargeAnim2, isLoop: true);
        await Wait(DelayTime);

        Animator.SetIdle();
        await Play(Animation, SummonTrack).OnAttack(() => BattleFlows.Current.Run(PlaySkill(Caster))).UntilOver();
    }

    private static async Task Lift(Character mini, Vector2 to, float seconds)
    {
        Vector2 from = mini.Position;

        using (mini.Locks.Body.Hold())
        {
            for (float time = 0; time < seconds; time += GameTime.Delta)
            {
                float left = 1 - time / seconds;

                mini.Position = Vector2.Lerp(to, from, left * left * left);
                await mini.SkillWork.NextStep();
            }

            mini.Position = to;
        }

        mini.StartBehaviours();
    }

    private async Task PlaySkill(ActorBase mother)
    {
        ShowEffect("VFX_Enemy1_Split", mother.GetMidPos());
        child = await new Offspring(mother, PregnantEnemy).Spawn(mother.GetMidPos(), start: false);
        child?.SkillWork.Run(Lift(child, mother.GetMidPos() + Vector2.UnitY * HeightThrow.For(mother), TimeThrow.For(mother)));
    }
}
