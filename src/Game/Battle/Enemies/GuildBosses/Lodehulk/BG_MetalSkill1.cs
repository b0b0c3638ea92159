/*
 * Lets two hands fire volleys at the target in overlapping rhythms. Act starts the left hand
 * without awaiting it, runs the right one after a delay, then joins the left, so the step ends
 * only when both are done. Swing plays a hand's clip on its own track and calls Attack at the
 * clip's event.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Lodehulk: the two hands alternate in firing volleys of three at the target, each on a track of its own.</summary>
public sealed class BG_MetalSkill1 : SkillTask
{
    private static readonly Hand Left = new("hand/left", Track: 1, "hand.front/muzzle");
    private static readonly Hand Right = new("hand/right", Track: 2, "hand.back/muzzle");

    private readonly SkillBullet bullet = new(GuildBossShots.Rivet)
    {
        BulletDmg = new("[{0}]Skill1_BulletDamage", 1.1f),
        BulletSize = new("[{0}]Skill1_BulletSize", 1),
        BulletVelocity = new("[{0}]Skill1_BulletVelocity", 15),
    };

    private readonly ValueConfigSearch bulletAngleOffset = new("[{0}]Skill1_BulletAngleOffset", 25);
    private readonly ValueConfigSearch delayEachHand = new("[{0}]Skill1_DelayEachHand", 1);
    private readonly ValueConfigSearch shotCount = new("[{0}]Skill1_ShotCount", 2);

    public override void Check(SkillCheck check)
    {
        check.Animation(Left.Clip, StepAnimation.ATTACK_TRACKING);
        check.Animation(Right.Clip, StepAnimation.ATTACK_TRACKING);
    }

    protected override async Task Act()
    {
        Task left = Swing(Left, lag: 0);
        Run(left);
        await Swing(Right, delayEachHand.For(Caster));
        await Join(left);
    }

    private async Task Swing(Hand hand, float lag)
    {
        await Wait(lag);
        for (int left = shotCount.IntFor(Caster); left > 0; left--)
        {
            StepAnimation swing = Play(hand.Clip, hand.Track);
            // The volley is fired only if the clip reaches its event.
            if (await swing.UntilEvent())
                Attack(hand.Muzzle.On(Caster));
            // The pause counts from the event, not from the start of the swing. After the last
            // swing the hand waits for the clip to end instead.
            await (left > 1 ? Wait(delayEachHand.For(Caster)) : swing.UntilOver());
        }
    }

    private void Attack(Vector2 firePoint)
    {
        // With nobody to aim at the volley is dropped, but the swings go on.
        if (GetNearest() == null)
            return;

        float aim = GetAngleToTarget(firePoint);
        // With an aim of 40 degrees and an offset of 25, the bullets leave at 40, 15 and 65.
        foreach (int side in (ReadOnlySpan<int>)[0, -1, 1])
            bullet.Release(Caster, firePoint, aim + side * bulletAngleOffset.For(Caster));
        ShowEffect("VFX_Enemy_Muzzle", firePoint);
        Caster.PlaySound("Lodehulk/Rivet");
    }

    private sealed record Hand(string Clip, int Track, ShotPoint Muzzle);
}
