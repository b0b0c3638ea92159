using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Tuberosa: spins for a while and shoots a leaf at fixed intervals, each the way that the shot point looks. Leaves fly on after a stop.</summary>
public sealed class Boss20Skill3Task : SkillTask
{
    /// <summary>Rounding errors of the summed steps would otherwise shoot one leaf too many.</summary>
    private const float Tolerance = 0.001f;

    private readonly CopyList<BulletSimpleDamageObject> objectSkills = new();

    /// <summary>Only shoots, without animation, effect or sound.</summary>
    public bool RunOnStart { get; init; }

    public string EffSpin { get; init; } = "VFX_Boss20_Spin";

    public ShotPoint PosEffSpin { get; init; }

    public string AnimationMainSkill { get; init; } = "spin";

    public required SkillBullet Leaf { get; init; }

    /// <summary>Seconds.</summary>
    public ValueConfigSearch TimeBtwShootLeaf { get; init; } = new("[{0}]Spin_Interval");

    /// <summary>Seconds of shooting.</summary>
    public ValueConfigSearch DurationSkill { get; init; } = new("[{0}]Spin_Duration");

    /// <summary>Without it no leaf is shot.</summary>
    public SceneObject? PosSpawn { get; init; }

    public override void Check(SkillCheck check)
    {
        if (RunOnStart)
            return;

        check.Animation(AnimationMainSkill, StepAnimation.ATTACK_TRACKING);
        check.Template(EffSpin);
    }

    /// <summary>Returns the leaves of the current cast that are still flying to their pool.</summary>
    public void DestroyAllLeafAvailable() => objectSkills.ReturnAll();

    protected override async Task Act()
    {
        objectSkills.Forget();

        if (!RunOnStart)
        {
            Play(AnimationMainSkill, isLoop: true).OnAttack(ShowSpin);
            AtStepEnd(Caster.LoopSound("Tuberosa/Spin").Dispose);
        }

        for (float left = DurationSkill.For(Caster), untilLeaf = 0; left > Tolerance; left -= GameTime.Delta, untilLeaf -= GameTime.Delta)
        {
            if (untilLeaf <= Tolerance)
            {
                ShootLeaf();
                untilLeaf = TimeBtwShootLeaf.For(Caster);
            }

            await NextStep();
        }
    }

    private void ShootLeaf()
    {
        if (PosSpawn != null)
            objectSkills.Add(Leaf.Release(Caster, PosSpawn.Position, GameUtility.GetAngle(PosSpawn.Forward)));
    }

    private void ShowSpin()
    {
        EffectAbstract whirl = GameObjectSpawner.Get<EffectAbstract>(EffSpin).Active(PosEffSpin.On(Caster));

        whirl.Object.LocalScale = new Vector2(Caster.GetLookDirection().X >= 0 ? 1 : -1, 1);
    }
}
