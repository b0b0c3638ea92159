using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Replaces its bullet, after a while, by a pair that turns away from the flight to either side.</summary>
public sealed class BT_MummyMiniBulletSpawn : Component, IUpdate
{
    private float time;

    public required SkillBullet Bullet { get; init; }

    public ValueConfigSearch SplitAfter { get; init; } = new("[{0}]Split_After");

    public ValueConfigSearch AngleOffsetByMain { get; init; } = new("[{0}]Split_Angle");

    private CharacterObjectBase Main => field ??= Get<CharacterObjectBase>();

    void IUpdate.OnInit() => time = 0;

    void IUpdate.OnUpdate()
    {
        time += GameTime.Delta;
        if (Main.Caster is not { IsAlive: true } caster || time < SplitAfter.For(caster))
            return;

        float flight = GameUtility.GetAngle(Main.Movement.GetDirection());
        Bullet.Release(caster, Position, flight + AngleOffsetByMain.For(caster));
        Bullet.Release(caster, Position, flight - AngleOffsetByMain.For(caster));
        Object.SetActive(false);
    }
}
