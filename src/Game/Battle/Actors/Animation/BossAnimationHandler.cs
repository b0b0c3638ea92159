namespace Game.Battle;

/// <summary>A boss stands firm when it is hit, and turns red for a moment.</summary>
public class BossAnimationHandler : EnemyAnimationHandler
{
    private const float FlashSeconds = 0.05f;

    /// <summary>Without this pause a fast gun would keep the boss red, and hide the poses that warn of its attacks.</summary>
    private const float PauseSeconds = 0.2f;

    private static readonly Color Flash = Color.Hex("FF8080");

    private bool isGetHit;

    public override void SetGetHit()
    {
        if (!isGetHit && Anim is { } figure)
            Run(TurnRed(figure));
    }

    private async Task TurnRed(Figure figure)
    {
        isGetHit = true;
        try
        {
            figure.Tint = Flash;
            await Wait(FlashSeconds);
            figure.Tint = Color.White;
            await Wait(PauseSeconds);
        }
        finally
        {
            figure.Tint = Color.White;
            isGetHit = false;
        }
    }
}

/// <summary>A boss that leaps far: each part of the leap has a pose of its own, which its skill asks for by number.</summary>
public sealed class Boss10AnimationHandler : BossAnimationHandler
{
    public string StartJump { get; init; } = "jump/start";
    public string LoopJumping { get; init; } = "jump/up";
    public string HighestJumping { get; init; } = "jump/highest";
    public string Falling { get; init; } = "jump/down";
    public string FallGrounded { get; init; } = "jump/grounding";

    public override void SetJump(int jumpIndex)
    {
        base.SetJump(jumpIndex);
        switch (jumpIndex)
        {
            case 1:
                Play(LoopJumping, isLoop: true);
                break;
            case 2:
                Play(HighestJumping, isLoop: true);
                break;
            case 3:
                Play(Falling, isLoop: true);
                break;
            case 4:
                Play(FallGrounded);
                break;
            default:
                Play(StartJump);
                break;
        }
    }
}

/// <summary>The handler of a boss that never leaves the ground.</summary>
public sealed class Boss30AnimationHandler : BossAnimationHandler;
