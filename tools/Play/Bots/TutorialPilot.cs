using System.Numerics;
using Game.Battle;
using Game.Modes;

namespace Play;

/// <summary>
/// The input of a player who follows the prompts; scripts and bots play the tutorial with it. It reacts to the hero's current situation,
/// so it works from any position and at any frame rate.
/// </summary>
/// <param name="Direction">-1 left, 1 right, 0 stands.</param>
public readonly record struct TutorialPilot(int Direction, bool Jump, bool Drop)
{
    private const float CloseEnough = 0.45f;
    private const float FightDistance = 5;

    /// <summary>Below this vertical speed, a jump is near its highest point.</summary>
    private const float ApexSpeed = 3;

    /// <summary>The hero reacts to a press with a short delay.</summary>
    private const float ShortestPress = 0.15f;

    /// <summary>A release and a press within one fixed step would count as a tap.</summary>
    private const float ShortestRest = 0.03f;

    /// <summary>When the jump key last went down or up.</summary>
    private double ChangedAt { get; init; }

    /// <summary>Presses since the hero last stood on the ground.</summary>
    private int Presses { get; init; }

    /// <summary>The controls for the next frame, after these in the last one.</summary>
    public TutorialPilot Next(TutorialGameController battle)
    {
        if (!battle.IsReady)
            return default;

        ActorBase hero = battle.GetMainActor();
        TutorialLesson? lesson = battle.GameTut.Lesson;
        float distance = GoalOf(battle, hero).X - hero.Position.X;
        int direction = MathF.Abs(distance) < CloseEnough ? 0 : MathF.Sign(distance);

        bool isRising = hero.GetBody().Velocity.Y > ApexSpeed;
        bool isBlocked = direction > 0 ? hero.GetBody().IsBlockedRight : direction < 0 && hero.GetBody().IsBlockedLeft;
        TutorialPilot next = this with { Direction = direction, Drop = lesson == TutorialLesson.Descend };
        if (Clock.Now - ChangedAt < (Jump ? ShortestPress : ShortestRest))
            return next;
        if (Jump)
            return isRising ? next : next with { Jump = false, ChangedAt = Clock.Now };

        bool isGrounded = hero.MoveHandler!.IsGrounded;
        int presses = isGrounded ? 0 : Presses;
        bool jumps = isGrounded ? isBlocked : presses < 2 && !isRising && (isBlocked || lesson == TutorialLesson.DoubleJump);
        return jumps ? next with { Jump = true, ChangedAt = Clock.Now, Presses = presses + 1 } : next with { Presses = presses };
    }

    /// <summary>Presses and releases the keys that the prompts show.</summary>
    public void Hold(InputState keyboard)
    {
        foreach ((Key key, bool isDown) in (ReadOnlySpan<(Key, bool)>)[(Key.A, Direction < 0), (Key.D, Direction > 0), (Key.Space, Jump), (Key.S, Drop)])
        {
            if (isDown != keyboard.IsHeld(key))
                keyboard.Report(new InputEvent(isDown ? InputKind.KeyDown : InputKind.KeyUp, (int)key));
        }
    }

    private static Vector2 GoalOf(TutorialGameController battle, ActorBase hero)
    {
        if (battle.GameTut.Lesson == TutorialLesson.DoubleJump || battle.GetEnemySpawnHandler().Enemies is not [var enemy, ..])
            return battle.Portal!.Position;

        return hero.FindClosestTarget() != null && Vector2.Distance(enemy.Position, hero.Position) < FightDistance ? hero.Position : enemy.Position;
    }
}
