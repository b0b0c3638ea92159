/*
 * OnUpdate counts up the cooldown and then starts a salvo in a flow group, while a flag holds the
 * timer still until the salvo is over. For each fist the salvo picks a spot on the ground, shows a
 * marker, waits out the warning and releases the fist above it. The marker is then hidden by the
 * fist's end, or by the punch itself if no fist was released. Deactivation and destruction both
 * stop the group.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Drops salvos of fists near the target, whatever the actor's skills are doing. A marker announces each fist.</summary>
public sealed class PunchFromSkyBehaviour : CharacterBehaviour
{
    /// <summary>The farthest that a marker lies to the side of the target.</summary>
    private const float Spread = 2;

    /// <summary>
    /// Lifts the ray's start off the floor under the target's feet, and the marker off the ground.
    /// Release subtracts it again to get the landing height.
    /// </summary>
    private const float MarkerLift = 0.2f;
    private const float DeepestDrop = 1000;
    private const int AnimationTrack = 2;

    private readonly FlowGroup salvo = new(TimeKind.Game);
    private float cooldownTimer;
    /// <summary>
    /// True from the start of a salvo to its last line. A stopped salvo may not get that far, so
    /// OnActive clears it.
    /// </summary>
    private bool isExecute;

    /// <summary>The address of a template with a <see cref="SkyFist"/>.</summary>
    public required string PunchTemplate { get; init; }

    /// <summary>Played over the actor's pose when a salvo begins.</summary>
    public required string Animation { get; init; }

    /// <summary>Heard with each marker.</summary>
    public required string WarningSound { get; init; }

    /// <summary>Seconds from the end of a salvo to the next.</summary>
    public ValueConfigSearch Cooldown { get; init; } = new("[{0}]Punch_Cooldown");

    /// <summary>The world height at which a fist starts.</summary>
    public ValueConfigSearch PunchPosY { get; init; } = new("[{0}]Punch_PosY");

    public ValueConfigSearch PunchSize { get; init; } = new("[{0}]Punch_Size");

    public ValueConfigSearch PunchDmg { get; init; } = new("[{0}]Punch_Dmg");

    /// <summary>
    /// Divides the fall height in Punch, so it must be above 0.
    /// </summary>
    public ValueConfigSearch PunchVelocity { get; init; } = new("[{0}]Punch_Velocity");

    public ValueConfigSearch PunchNumber { get; init; } = new("[{0}]Punch_Amount");

    /// <summary>Seconds from a fist to the next marker.</summary>
    public ValueConfigSearch PunchDelay { get; init; } = new("[{0}]Punch_Delay");

    /// <summary>Seconds from a marker to its fist.</summary>
    public ValueConfigSearch PredictDelayBeforeShot { get; init; } = new("[{0}]Punch_Warning");

    public int GroundMask { get; init; } = Layers.Solid;

    public override void OnActive(ActorBase actor)
    {
        // Stopped before the flag is cleared, or an old salvo could go on beside a new one.
        salvo.Stop();
        (Active, isExecute, cooldownTimer) = (true, false, 0);
    }

    public override void OnDeactivate(ActorBase actor)
    {
        base.OnDeactivate(actor);
        salvo.Stop();
    }

    public override void OnDestroy(ActorBase actor) => OnDeactivate(actor);

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor.IsDead || isExecute)
            return;

        // The timer starts at 0, so the first salvo also waits for a full cooldown.
        if (cooldownTimer <= Cooldown.For(actor))
        {
            cooldownTimer += TimeKeeper.Step;
            return;
        }

        (cooldownTimer, isExecute) = (0, true);
        // The flag is set before this call because Salvo runs at once up to its first wait.
        // Without a target it ends right there and clears the flag; setting it afterwards would
        // block the behaviour for good.
        salvo.Run(Salvo(actor));
    }

    private async Task Salvo(ActorBase actor)
    {
        // Checked anew before each fist, so losing the target or the actor being disabled ends the
        // salvo early, and the cooldown starts over.
        for (int i = 0; i < PunchNumber.IntFor(actor) && actor.IsEnabled && actor.FindClosestTarget() is { } target; i++)
        {
            if (i == 0)
                actor.AnimationHandler?.SetAnimation(AnimationTrack, Animation, isLoop: false);

            // The spot is fixed when the marker appears, so a target that keeps moving can leave
            // it.
            await Punch(actor, AimAt(target.GetPosition()));
            await salvo.Wait(PunchDelay.For(actor));
        }

        isExecute = false;
    }

    private Vector2 AimAt(Vector2 feet)
    {
        Vector2 aim = feet + new Vector2(Spread * Dice.InDisc.X, 0);
        Vector2 lift = new(0, MarkerLift);
        // If the ray finds no ground, the spot stays at the height of the target's feet.
        return Physics.Ray(aim + lift, -Vector2.UnitY * DeepestDrop, GroundMask) is { } ground ? ground.Point + lift : aim;
    }

    private async Task Punch(ActorBase actor, Vector2 aim)
    {
        // Seconds of falling, added to the warning for the marker's timing. From height 10 to a
        // marker at 0.2 with velocity 10 it is (10 - 0.2 - 1.2) / 10 = 0.86.
        float fall = (PunchPosY.For(actor) - aim.Y - SkyFist.Radius * 2) / PunchVelocity.For(actor);
        LandingMark shown = LandingMark.Show(aim, SkyFist.Radius * PunchSize.For(actor), PredictDelayBeforeShot.For(actor) + fall, staysUntilReturned: true);
        Ref<LandingMark> marker = shown.Ref();
        bool isReleased = false;

        try
        {
            actor.PlaySound(WarningSound);
            await salvo.Wait(PredictDelayBeforeShot.For(actor));
            if (!actor.IsEnabled || marker.Value == null)
                return;

            // From here on the fist takes the marker with it when it ends, so the finally block
            // must leave it alone.
            Release(actor, aim).OnBeforeDestroy += _ => marker.Value?.Object.SetActive(false);
            isReleased = true;
        }
        finally
        {
            if (!isReleased)
                marker.Value?.Object.SetActive(false);
        }
    }

    private SkyFist Release(ActorBase actor, Vector2 aim)
    {
        SkyFist fist = SkillBullet.Place<SkyFist>(PunchTemplate, aim with { Y = PunchPosY.For(actor) }, angle: -90);

        fist.SetSize(PunchSize.For(actor));
        fist.SetCaster(actor);
        fist.DmgStat = SkillBullet.DamageOf(actor, PunchDmg.For(actor));
        // Back to the ground itself: ground at 3 gives a marker at 3.2 and a landing height of 3,
        // and the fist ends once its centre is at 3.3 or lower.
        fist.LandingHeight = aim.Y - MarkerLift;
        fist.SetMaxHit(1);
        fist.SetMaxHitToTarget(1);
        fist.Play();
        fist.Movement.Move(SkillBullet.SpeedOf(actor, PunchVelocity.For(actor)), -Vector2.UnitY);
        return fist;
    }
}
