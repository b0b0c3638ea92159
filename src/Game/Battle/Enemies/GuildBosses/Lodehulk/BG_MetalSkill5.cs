using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Lodehulk: salvos across the floor: a column of bolts from the left wall, and a little later one from the right, each announced by
/// its lines. Salvos belong to the caster, so they outlast the step but not the caster's fall.
/// </summary>
public sealed class BG_MetalSkill5 : SkillTask
{
    /// <summary>More than any arena has: a bolt crosses it from side to side and ends only at a target.</summary>
    private const int WallsToPass = 1000;

    private readonly SkillBullet bolt = new(GuildBossShots.Bolt)
    {
        BulletDmg = new("[{0}]Skill_5_Damage", 1),
        BulletSize = new("[{0}]Skill_5_Size", 1),
        BulletVelocity = new("[{0}]Skill_5_Velocity", 10),
    };

    private readonly ValueConfigSearch fireballNumberInCol = new("[{0}]Skill_5_NumberInCol", 4);
    private readonly ValueConfigSearch fireballNumberShot = new("[{0}]Skill_5_NumberShot", 3);
    private readonly ValueConfigSearch fireballDelay = new("[{0}]Skill_5_DelaySpawn", 1.5f);
    private readonly ValueConfigSearch fireballRightDelay = new("[{0}]Skill_5_RightDelay", 2);
    private readonly ValueConfigSearch fireballDistance = new("[{0}]Skill_5_Distance", 2);
    private readonly ValueConfigSearch leftStartPos = new("[{0}]Bolts_LeftStart");
    private readonly ValueConfigSearch rightStartPos = new("[{0}]Bolts_RightStart");
    private readonly ValueConfigSearch warning = new("[{0}]Bolts_Warning");
    private readonly ValueConfigSearch markTime = new("[{0}]Bolts_MarkTime");

    public override void Check(SkillCheck check) => check.Animation(BG_MetalSkill3.PullClip);

    protected override async Task Act()
    {
        (float first, float pause, int salvos) = (warning.For(Caster), fireballDelay.For(Caster), fireballNumberShot.IntFor(Caster));
        for (int i = 0; i < salvos; i++)
        {
            _ = HandToCaster(ReleaseSide(leftStartPos.PairFor(Caster), Vector2.UnitX, first + i * pause));
            _ = HandToCaster(ReleaseSide(rightStartPos.PairFor(Caster), -Vector2.UnitX, first + i * pause + fireballRightDelay.For(Caster)));
        }

        await Wait(first);
        Play(BG_MetalSkill3.PullClip, isLoop: true);
        await Wait(salvos * pause);
    }

    private async Task ReleaseSide(Vector2 lowest, Vector2 direction, float secondsFromNow)
    {
        float marked = MathF.Min(markTime.For(Caster), secondsFromNow);
        await Caster.SkillWork.Wait(secondsFromNow - marked);

        Vector2[] column = [.. Enumerable.Range(0, Math.Max(fireballNumberInCol.IntFor(Caster), 0)).Select(i => lowest + new Vector2(0, i * fireballDistance.For(Caster)))];
        Ref<AimLine>[] lines = [.. column.Select(start => LaneMark.Show(start, direction).Ref())];
        try
        {
            await Caster.SkillWork.Wait(marked);
        }
        finally
        {
            Array.ForEach(lines, static line => line.Value?.Hide());
        }

        Caster.PlaySound("Lodehulk/Bolt");
        foreach (Vector2 start in column)
        {
            BulletSimpleDamageObject released = bolt.Spawn(Caster, start, direction.X > 0 ? 0 : 180);
            released.SetMaxHit(WallsToPass);
            released.Play();
        }
    }
}
