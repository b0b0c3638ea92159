using System.Numerics;

namespace Game.Battle;

/// <summary>Nightbriar: spits a poisonous seed. The animation plays even without a target, and the cast effect shows on the caster, not on the seed.</summary>
public sealed class Enemy11003_Skill2_Task : ActorShotPoisonTask
{
    protected override Task Act()
    {
        if (GetNearest() != null)
            return Attack();

        Play(AnimationSkill, TrackAnimation);
        Animator.Anim?.QueueNothing(TrackAnimation);
        return Task.CompletedTask;
    }

    protected override void SpawnVFXMuzzle(Vector2 position) => base.SpawnVFXMuzzle(Caster.GetMidPos());
}
