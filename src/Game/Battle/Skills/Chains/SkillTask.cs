using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A step that acts for an actor, the caster. It waits on game time, so slow motion slows it.</summary>
public abstract class SkillTask : BaseTask
{
    public override TimeKind Time => TimeKind.Game;

    public ActorBase Caster => Runner.Caster ?? throw GiveUp("has no caster");

    /// <summary>Null in a chain that belongs to no skill.</summary>
    public BaseSkill? Skill => Runner.Skill;

    /// <summary>The player's hero, wherever it is.</summary>
    protected static ActorBase? MainActor => GameController.Instance?.GetMainActor();

    protected MoveHandler Mover => Caster.MoveHandler ?? throw GiveUp("needs a move handler");

    protected AttackHandler Attacker => Caster.AttackHandler ?? throw GiveUp("needs an attack handler");

    protected WeaponHandler Weapons => Caster.WeaponHandler ?? throw GiveUp("needs a weapon handler");

    protected AnimationHandler Animator => Caster.AnimationHandler ?? throw GiveUp("needs an animation handler");

    /// <summary>A locked move handler does not look at the ground, so the body is asked then.</summary>
    protected bool IsOnGround => Mover.Locked ? Mover.Body.IsGrounded : Mover.IsGrounded;

    /// <summary>The caster's current target.</summary>
    public ITarget? GetNearest() => Caster.FindClosestTarget();

    /// <summary>Degrees from a point to the middle of the target; 0 without a target.</summary>
    public float GetAngleToTarget(Vector2 from) => GetNearest() is { } target ? GameUtility.GetAngle(from, target.GetMidPos()) : 0;

    /// <summary>The middle of the target; zero without a target.</summary>
    public Vector2 GetPosTarget() => GetNearest()?.GetMidPos() ?? Vector2.Zero;

    /// <summary>For steps that do nothing without a target. A missing one is logged, once in a cast.</summary>
    protected bool TryGetTarget([NotNullWhen(true)] out ITarget? target)
    {
        target = GetNearest();
        if (target == null)
            Runner.Report("has no target and gives up the attack");
        return target != null;
    }

    /// <summary>1 if the target is to the right of the caster, else -1.</summary>
    protected float SideOf(ITarget target) => target.GetPosition().X > Caster.GetPosition().X ? 1 : -1;

    /// <summary>Turns the caster to a side, also if it was aiming at something.</summary>
    protected void Face(float side)
    {
        (Caster as Character)?.SetLookDirection(0, 0);
        Caster.SetFacing(side);
    }

    /// <summary>Turns the caster to a point and keeps its look there, which also keeps its facing.</summary>
    protected void AimAtTarget(Vector2 position)
    {
        Vector2 direction = (position - Caster.GetMidPos()).Unit();
        Face(direction.X > 0 ? 1 : -1);
        (Caster as Character)?.SetLookDirection(direction.X, direction.Y);
    }

    /// <summary>For steps that aim: a cast that is cut short lets the caster turn freely again.</summary>
    protected void DropAimIfCutShort()
    {
        if (Caster is Character character)
            IfCutShort(() => character.SetLookDirection(0, 0));
    }

    /// <summary>Plays an animation of the caster at once: <c>await Play("attack/combo_1", 1).OnAttack(Shoot).UntilOver()</c>.</summary>
    protected StepAnimation Play(string animation, int track = 0, bool isLoop = false) =>
        Watch(Animator.SetAnimation(track, Existing(animation), isLoop)!);

    /// <summary>Plays an animation after what the track is playing.</summary>
    protected StepAnimation Queue(string animation, int track = 0, bool isLoop = false) =>
        Watch(Animator.AddAnimation(track, Existing(animation), isLoop)!);

    /// <summary>Follows an animation that the caster's animation handler has started.</summary>
    protected StepAnimation Watch(ClipEntry entry)
    {
        StepAnimation animation = new(this, Animator, entry);
        AtCastEnd(animation.RestorePose);
        return animation;
    }

    /// <summary>Shows a pooled effect; an empty address shows none.</summary>
    protected static void ShowEffect(string address, Vector2 position)
    {
        if (address != "")
            GameObjectSpawner.Get<EffectAbstract>(address).Active(position);
    }

    /// <summary>
    /// Starts work that goes on when the step ends or the skill is stopped, such as a burst. It must wait through
    /// <see cref="ActorBase.SkillWork"/>, and ends when the caster leaves play.
    /// </summary>
    protected Task HandToCaster(Task work)
    {
        Caster.SkillWork.Run(work);
        return work;
    }

    private string Existing(string animation) =>
        Animator.Anim?.Skeleton.Has(animation) == true ? animation : throw GiveUp(SkillCheck.NoAnimation(animation));
}
