/*
 * Turns the requests of an enemy's other components into clips whose names are set per enemy.
 * SetUp finds the figure, then starts the entrance with the idle loop queued behind it. Movement
 * replaces the clip on the body track, while attacks and hits run on their own tracks and leave it
 * playing.
 */
namespace Game.Battle;

/// <summary>The poses of ordinary enemies. An empty name leaves a pose out.</summary>
public class EnemyAnimationHandler : AnimationHandler
{
    public string RunAnim { get; init; } = "move";
    public string LandAnim { get; init; } = "";
    public string JumpAnim { get; init; } = "";
    public string AttackAnim { get; init; } = "attack/combo_1";
    public string DieAnim { get; init; } = "die";
    public string GetHitAnim { get; init; } = "get_hit";
    public string IdleAnim { get; init; } = "idle";
    public string AppearAnim { get; init; } = "";

    public override void SetUp(Character character)
    {
        // Must come before the base call, which subscribes to the figure that Anim holds by then.
        Anim = character.Object.FindBelow<Figure>(withInactive: true) ?? Anim;
        base.SetUp(character);
        Play(AppearAnim);
        AddAnimation(BODY, IdleAnim, isLoop: true);
    }

    /// <summary>An entrance is not cut short: the idle pose is queued behind it already.</summary>
    public override void SetIdle()
    {
        if (Anim?.Current(BODY) is not { IsDone: false } current || current.Name != AppearAnim)
            Play(IdleAnim, isLoop: true);
    }

    public override void SetRun()
    {
        // A repeated request would otherwise restart the stride at its first frame.
        if (Anim?.Current(BODY)?.Name != RunAnim)
            Play(RunAnim, isLoop: true);
    }

    public override void SetJump(int jumpIndex) => Play(JumpAnim);

    public override void SetLand()
    {
        if (LandAnim == "")
            return;

        Play(LandAnim);
        AddAnimation(BODY, IdleAnim, isLoop: true);
    }

    public override void SetLandIdle() => SetLand();

    public override void SetDead()
    {
        // Tested before the tracks are cleared, so a figure without the clip keeps its pose and
        // Death stays null.
        if (!Has(DieAnim))
            return;

        ClearTracks();
        Death = Play(DieAnim);
    }

    public override void SetGetHit()
    {
        Anim?.Flash();
        if (Has(GetHitAnim))
            SetAnimation(HIT, GetHitAnim);
    }

    public override void SetShoot()
    {
        if (AttackAnim != "")
            SetAnimation(ATTACK, AttackAnim);
    }

    /// <summary>
    /// Stricter than Play, which only skips empty names: the skeleton must know the clip too. False
    /// without a figure.
    /// </summary>
    protected bool Has(string name) => name != "" && Anim?.Skeleton.Has(name) == true;

    protected ClipEntry? Play(string name, bool isLoop = false) => name == "" ? null : SetAnimation(name, isLoop);
}
