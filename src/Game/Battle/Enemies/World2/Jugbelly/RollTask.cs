using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Rolls towards the target for a while and rebounds from walls. The body does the damage, more than usual.</summary>
public sealed class RollTask : SkillTask
{
    private const string Animation = "roll";

    /// <summary>Above the body's own clip, which the move handler changes to walking.</summary>
    private const int Track = 2;

    private const float WallGap = 0.2f;

    /// <summary>Seconds.</summary>
    public ValueConfigSearch Duration { get; init; } = new("[{0}]Roll_Duration");

    public ValueConfigSearch Velocity { get; init; } = new("[{0}]Roll_Velocity");

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch Dmg { get; init; } = new("[{0}]Roll_Dmg");

    public override void Check(SkillCheck check) => check.Animation(Animation);

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        (MoveHandler mover, AnimationHandler animator) = (Mover, Animator);
        float boost = Velocity.For(Caster) - Caster.GetStatValue(StatKey.SpeedMove);
        using IDisposable speed = Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.Flat, boost, this);
        using IDisposable damage = Caster.Stats.Modify(StatKey.Dmg, EStatMod.PercentMul, Dmg.For(Caster) - 1, this);
        using IDisposable rumble = Caster.LoopSound("Jugbelly/Roll");
        AtStepEnd(mover.Stop);
        AtStepEnd(() => animator.Anim?.PlayNothing(Track, 0));

        // The animation handler would end a clip on an upper track after one round.
        animator.Anim?.Play(Track, Animation, loops: true);

        float side = SideOf(target);
        for (float time = 0; time < Duration.For(Caster); time += GameTime.Delta)
        {
            side = Rebound(side);
            Face(side);
            mover.Move(new Vector2(side, 0));
            await NextStep();
        }
    }

    private float Rebound(float side)
    {
        Vector2 ahead = new(side * (Caster.Get<BoxCollider>().Size.X / 2 + WallGap), 0);
        if (Physics.Ray(Caster.GetMidPos(), ahead, Layers.Ground | Layers.Barrier) is not { } wall)
            return side;

        ShowEffect("VFX_ImpactGround", wall.Point);
        Caster.PlaySound("Jugbelly/Bump");
        Camera.Main.Shake(0.2f, 0.25f);
        return -side;
    }
}
