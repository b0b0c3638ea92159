using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Sunscarab: opens a portal, hangs rows of bullets before it one after another, and sends them all at the target along one angle. The
/// rows belong to the caster: they outlast a stopped skill, and vanish when the caster dies before they fly.
/// </summary>
public sealed class BT_PharaohSkill2 : RangeShotTask
{
    private Task rows = Task.CompletedTask;

    public required IReadOnlyList<BulletRow> ListPos { get; init; }

    /// <summary>A template with a <see cref="SandGate"/>.</summary>
    public required string Portal { get; init; }

    public required string RowSound { get; init; }

    public required string LaunchSound { get; init; }

    /// <summary>The wait before each row, such as "0.3;0.15;0.15". Waits beyond the last row are ignored.</summary>
    public ValueConfigSearch TimeAppear { get; init; } = new("[{0}]Wall_TimeAppear");

    /// <summary>Seconds from the last row to the launch.</summary>
    public ValueConfigSearch TimeDelayStart { get; init; } = new("[{0}]Wall_Hang");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(Portal);
    }

    protected override async Task Attack()
    {
        await base.Attack();
        await Join(rows);
    }

    protected override void OnAttackTracking(ShotPoint pos) => rows = HandToCaster(BuildWall(pos.On(Caster)));

    private async Task BuildWall(Vector2 middle)
    {
        Ref<SandGate> portal = SkillBullet.Place<SandGate>(Portal, middle).Ref();
        portal.Value!.Object.SetActive(true);
        List<Ref<BulletSimpleDamageObject>> hanging = [];
        try
        {
            foreach ((float wait, BulletRow row) in TimeAppear.BoundTo(Caster.Object).FloatsArray.Zip(ListPos))
            {
                await Caster.SkillWork.Wait(wait);
                hanging.AddRange(row.Pos.Select(Hang));
                Caster.PlaySound(RowSound);
            }

            await Caster.SkillWork.Wait(TimeDelayStart.For(Caster));
            Launch(hanging, GetAngleToTarget(middle));
            hanging.Clear();
        }
        finally
        {
            portal.Value?.Object.SetActive(false);
            hanging.ForEach(static bullet => bullet.Value?.Object.SetActive(false));
        }
    }

    private Ref<BulletSimpleDamageObject> Hang(SceneObject place)
    {
        BulletSimpleDamageObject bullet = Bullet.Spawn(Caster, place.Position, GetAngleToTarget());
        SkillBullet.Hold(bullet);
        return bullet.Ref();
    }

    private void Launch(List<Ref<BulletSimpleDamageObject>> hanging, float angle)
    {
        Caster.PlaySound(LaunchSound);
        foreach (BulletSimpleDamageObject bullet in hanging.Select(static one => one.Value).OfType<BulletSimpleDamageObject>())
        {
            bullet.Rotation = angle;
            bullet.Movement.SetMove(bullet.Forward);
            bullet.Play();
        }
    }
}
