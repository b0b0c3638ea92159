using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Play;

/// <summary>
/// Compares what actors do with what their stats say: how fast they run, how high and how often the hero jumps, and how much health they
/// can have. Call <see cref="Watch()"/> after each frame.
/// </summary>
public sealed class StatWatch
{
    private const float Tolerance = 0.08f;

    /// <summary>An actor has to keep a wrong speed for so many steps. Pushes, turns and walls change it sooner.</summary>
    private const int SteadySteps = 8;

    private const float SameSpeed = 0.01f;

    /// <summary>Positions are too coarse for a closer look at enemies that hardly move.</summary>
    private const float LeastDifference = 0.05f;

    /// <summary>A push can come in the very step of a jump, but not each time.</summary>
    private const int SureJumps = 2;

    private readonly Dictionary<Character, Run> runs = [];
    private Jump jump;
    private int wrongJumps;

    /// <summary>One line for each difference.</summary>
    public SortedSet<string> Found { get; } = [];

    /// <summary>The hero's jumps that were held to the highest point.</summary>
    public int FullJumps { get; private set; }

    /// <summary>The steps in which the hero ran at a steady speed.</summary>
    public int RunSteps { get; private set; }

    /// <summary>Watches the hero and all enemies of the present battle.</summary>
    public void Watch()
    {
        if (HeadlessGame.Battle is not { } battle)
            return;

        Watch((Character)battle.GetMainActor()!);
        foreach (Character enemy in battle.GetEnemySpawnHandler().Enemies.OfType<Character>())
            Watch(enemy);
    }

    public void Watch(Character actor)
    {
        if (actor is not { IsActivated: true, IsDead: false, MoveHandler: { } mover })
        {
            runs.Remove(actor);
            return;
        }

        CompareHealth(actor);
        CompareSpeed(actor, mover);
        if (mover is PlayerMoveHandler legs)
            CompareJump(actor, legs);
    }

    private void CompareHealth(Character actor)
    {
        float most = actor.HealthHandler!.GetMaxHP();
        if (MathF.Abs(most - actor.GetStatValue(StatKey.Hp)) > 1 && actor.Find<CursedHealth>() is not { IsCapped: true })
            Note(actor, StatKey.Hp, most);
    }

    private void CompareSpeed(Character actor, MoveHandler mover)
    {
        bool isFlying = mover is AirMoveHandler;
        Run last = runs.GetValueOrDefault(actor);
        Vector2 way = (actor.Position - last.Place) / TimeKeeper.Step;
        float speed = isFlying ? way.Length() : MathF.Abs(way.X);
        bool isSteady = speed > SameSpeed && MathF.Abs(speed - last.Speed) < SameSpeed && RunsFreely(actor, mover);

        float scale = mover is PlayerMoveHandler ? 1 : GameTime.TIME_SCALE;
        float expected = actor.GetStatValue(StatKey.SpeedMove) * mover.SpeedMultiply * scale / (1 + mover.Body.Drag * TimeKeeper.Step);

        // Flyers also drift at a part of their speed.
        float margin = MathF.Max(expected * Tolerance, LeastDifference);
        bool isWrong = isSteady && (speed > expected + margin || (!isFlying && speed < expected - margin));
        Run run = new(actor.Position, speed, isWrong ? last.WrongSteps + 1 : 0);
        runs[actor] = run;
        if (run.WrongSteps == SteadySteps)
            Note(actor, StatKey.SpeedMove, speed);
        if (isSteady && mover is PlayerMoveHandler)
            RunSteps++;
    }

    /// <summary>Whether nothing but its own order moves the actor. Skills have speeds of their own, and whirlpools drag enemies along.</summary>
    private static bool RunsFreely(Character actor, MoveHandler mover) =>
        mover is { IsMoving: true, Locked: false } and (AirMoveHandler or { IsGrounded: true })
        && (mover is PlayerMoveHandler || Host.Current.Copies.CountInUse(Whirlpool.Address) == 0)
        && actor is { IsStun: false, IsKnockBack: false, Locks.Body.IsHeld: false, SkillEngine: NullSkillEngine or { IsBusy: false } };

    private void CompareJump(Character hero, PlayerMoveHandler mover)
    {
        if (mover.JumpIndex > Math.Max(hero.GetStatValue(StatKey.JumpCount), 1))
            Note(hero, StatKey.JumpCount, mover.JumpIndex);

        float rise = mover.Body.Velocity.Y;
        if (mover.LastJump != jump.Time)
        {
            bool isSeenFromItsStart = Clock.Now - mover.LastJump < 1.5 * TimeKeeper.Step && mover.BonusDrag == 0;
            jump = new Jump(mover.LastJump, hero.Position.Y - rise * TimeKeeper.Step, isSeenFromItsStart ? rise : 0);
            return;
        }

        // A wind, a ceiling, a push or a released key ends the comparison.
        bool isFree = jump.Rise > 0 && mover is { IsHoldingJump: true, BonusDrag: 0 } && MathF.Abs(rise - NextRise(jump.Rise, mover.Body)) < SameSpeed;
        if (isFree && rise <= 0)
            CompareHeight(hero, mover.Body);

        jump = jump with { Rise = isFree ? rise : 0 };
    }

    private void CompareHeight(Character hero, Body body)
    {
        float expected = 0;
        for (float rise = TakeOff(hero, body); rise > 0; expected += rise * TimeKeeper.Step)
            rise = NextRise(rise, body);

        FullJumps++;
        float height = hero.Position.Y - jump.Start;
        wrongJumps = MathF.Abs(height / expected - 1) > Tolerance ? wrongJumps + 1 : 0;
        if (wrongJumps == SureJumps)
            Found.Add($"{hero.Object.TemplateId} jumps {height:0.0} high, not {expected:0.0}");
    }

    private static float TakeOff(Character hero, Body body) =>
        MathF.Sqrt(-2 * Physics.Gravity.Y * body.GravityFactor * hero.GetStatValue(StatKey.JumpForce) / body.Mass);

    /// <summary>The upward speed one step later, if only gravity and drag act.</summary>
    private static float NextRise(float rise, Body body) =>
        (rise + Physics.Gravity.Y * body.GravityFactor * TimeKeeper.Step) / (1 + body.Drag * TimeKeeper.Step);

    private void Note(Character actor, StatKey stat, float measured) =>
        Found.Add($"{actor.Object.TemplateId} has a {stat} of {actor.GetStatValue(stat):0.0}, but behaves as with {measured:0.0}");

    private readonly record struct Run(Vector2 Place, float Speed, int WrongSteps);

    /// <param name="Time">When it began.</param>
    /// <param name="Start">The height at which it began.</param>
    /// <param name="Rise">The upward speed in the last step; 0 when there is nothing more to compare.</param>
    private readonly record struct Jump(double Time, float Start, float Rise);
}
