/*
 * Rains bullets down a row of upright lines after showing where they will fall. Act works out the
 * tops of the lines once, marks them, waits for the warning, then releases one bullet from each
 * top per round. The marks stay until the step ends, so the lines remain visible during the rain.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Lodehulk: marks upright lines across the room, then lets bullets rain down all of them together.</summary>
public sealed class BG_MetalSkill3 : SkillTask
{
    /// <summary>The loop in which the magnet pulls.</summary>
    public const string PullClip = "pull";

    private const float SecondsBeforeFirst = 0.3f;
    private const float Down = -90;

    // These rows belong to no caster: "[0]" stands in their names as it is.
    private readonly SkillBullet bullet = new(GuildBossShots.Nut)
    {
        BulletDmg = new("[0]Skill3_BulletDamage", 1),
        BulletSize = new("[0]Skill3_BulletSize", 1),
        BulletVelocity = new("[0]Skill3_BulletVelocity", 1),
    };

    private readonly ValueConfigSearch line = new("[0]Skill3_Line", 6);
    private readonly ValueConfigSearch lineDistance = new("[0]Skill3_LineDistance", 2);
    private readonly ValueConfigSearch bulletInLine = new("[0]Skill3_BulletInLine", 10);
    private readonly ValueConfigSearch bulletDelay = new("[0]Skill3_BulletDelay", 0.5f);
    private readonly ValueConfigSearch startPoint = new("[{0}]Rain_Start");
    private readonly ValueConfigSearch warning = new("[{0}]Rain_Warning");

    public override void Check(SkillCheck check) => check.Animation(PullClip);

    protected override async Task Act()
    {
        Vector2 first = startPoint.PairFor(Caster);
        // Inside the lambda "line" is the index, not the config field. Six lines at a distance of
        // 2 start at 0, 2, 4, 6, 8 and 10 to the right of the first. A negative count is raised to
        // zero, since Range would throw on it.
        Vector2[] tops = [.. Enumerable.Range(0, Math.Max(line.IntValue, 0)).Select(line => first + new Vector2(line * lineDistance.FloatValue, 0))];
        foreach (Vector2 top in tops)
            ReturnAtStepEnd(LaneMark.Show(top, -Vector2.UnitY));
        await Wait(warning.For(Caster));

        Play(PullClip, isLoop: true);
        await Wait(SecondsBeforeFirst);
        using IDisposable rattle = Caster.LoopSound("Lodehulk/Rain");
        // Ten rounds with a delay of 0.5 take 5 seconds, as the last round is followed by a wait
        // too.
        for (int i = 0; i < bulletInLine.IntValue; i++)
        {
            foreach (Vector2 top in tops)
                bullet.Release(Caster, top, Down);
            await Wait(bulletDelay.FloatValue);
        }
    }
}
