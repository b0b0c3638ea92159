using System.Numerics;

namespace Game.Battle;

/// <summary>A step that triggers a weapon of its own from points of the caster's body. Its waits and bursts end with the step.</summary>
public abstract class ChainwyrmShotTask : SkillTask
{
    /// <summary>Seconds before a volley or burst.</summary>
    protected const float LeadTime = 0.5f;

    private WeaponBase? weaponInstance;

    public required WeaponBase Weapon { get; init; }

    protected sealed override Task Act()
    {
        weaponInstance ??= Weapon.SetUp(Caster as Character ?? throw GiveUp("needs a character"));
        return TryGetTarget(out ITarget? target) ? Attack(target) : Task.CompletedTask;
    }

    protected abstract Task Attack(ITarget target);

    protected void Trigger(SceneObject point, ITarget target, Vector2 facing) =>
        weaponInstance?.Trigger(point, target.GetMidTransform(), facing, target, null);

    /// <summary>Plays an animation over the body's own, and lets its track empty after it.</summary>
    protected void Overlay(string animation, int track)
    {
        Play(animation, track);
        Animator.AddEmptyAnimation(track);
    }
}
