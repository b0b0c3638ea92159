using Game.Data;

namespace Game.Battle;

/// <summary>Ravelwrap: fires four shots in an X that is symmetric about the horizontal, wherever the target is.</summary>
public sealed class BT_MummySkill2 : RangeShotTask
{
    public ValueConfigSearch OffsetAngleByHorizontal { get; init; } = new("[{0}]Cross_Angle");

    protected override void ReleaseBullet(ShotPoint pos)
    {
        float offset = OffsetAngleByHorizontal.For(Caster);
        foreach (float angle in (ReadOnlySpan<float>)[offset, -offset, offset + 180, 180 - offset])
            ReleaseBullet(pos, angle);
    }
}
