/*
 * Raises a damaging pillar on the ground below the target after a bubbling warning. Act casts a
 * ray down from the target, awaits Bubble at the point it hits, then places the pillar there, so a
 * target that moves away during the warning is missed. The pillar gets its caster, damage and hit
 * interval before Rise starts it, and from then on it runs by its own updates.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Koilossus: lets the ground under the target bubble, then raises a <see cref="WaterPillar"/> there, which outlives the step.</summary>
public sealed class BW_Skill3 : SkillTask
{
    private const float DeepestDrop = 10_000;
    private const float SecondsBetweenSplashes = 0.2f;

    private readonly ValueConfigSearch warning = new("[{0}]Pillar_Warning");
    private readonly ValueConfigSearch dmgCf = new("[{0}]Pillar_Dmg");
    private readonly ValueConfigSearch durationCf = new("[{0}]Pillar_Duration");
    private readonly ValueConfigSearch dmgIntervalCf = new("[{0}]Pillar_DmgInterval");
    private readonly ValueConfigSearch lengthCf = new("[{0}]Pillar_Length");
    private readonly ValueConfigSearch sizeCf = new("[{0}]Pillar_Size");

    /// <summary>Set by the first cast and kept through all later lives.</summary>
    private Stat? dmgStat;

    public override void Check(SkillCheck check) => check.Template(GuildBossShots.Pillar);

    protected override async Task Act()
    {
        dmgStat ??= SkillBullet.DamageOf(Caster, dmgCf.For(Caster));
        // Without a target, or without solid ground within the drop, the cast ends here and shows
        // nothing.
        if (!TryGetTarget(out ITarget? target) || Physics.Ray(target.GetMidPos(), -Vector2.UnitY * DeepestDrop, Layers.Solid) is not { } ground)
            return;

        await Bubble(ground.Point, sizeCf.For(Caster) / 2, warning.For(Caster));
        // The pillar lies along its forward axis, so 90 degrees stands it upright.
        WaterPillar pillar = SkillBullet.Place<WaterPillar>(GuildBossShots.Pillar, ground.Point, angle: 90);
        pillar.SetCaster(Caster);
        pillar.DmgStat = dmgStat;
        pillar.KeepHitting(dmgIntervalCf.For(Caster));
        pillar.Rise(sizeCf.For(Caster), lengthCf.For(Caster), durationCf.For(Caster));
    }

    private async Task Bubble(Vector2 place, float radius, float seconds)
    {
        // The mark stays until the pillar has filled it.
        LandingMark mark = LandingMark.Show(place, radius, seconds + WaterPillar.TimeScaleUp);
        mark.Height = lengthCf.For(Caster);
        // The last wait is cut short so that the sum is the warning: 0.5 seconds gives waits of
        // 0.2, 0.2 and 0.1 with three splashes. A warning of zero gives none.
        for (float left = seconds; left > 0; left -= SecondsBetweenSplashes)
        {
            ShowEffect(GuildBossShots.Splash, place + new Vector2(Dice.Range(-radius, radius), 0.1f));
            await Wait(MathF.Min(left, SecondsBetweenSplashes));
        }
    }
}
