using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Pearlmaw: makes a bullet shed a pair of small ones at a fixed interval, and ends it after a while.</summary>
public sealed class BigBullet6002SpawnMiniBullet : Component, IUpdate
{
    private float time;

    public required SkillBullet MiniBullet { get; init; }

    /// <summary>Seconds that the big bullet lives.</summary>
    public ValueConfigSearch DurationFly { get; init; } = new("[{0}]Pearl_Duration");

    public ValueConfigSearch TimeSpawnBtw { get; init; } = new("[{0}]Seed_Interval");

    /// <summary>Degrees by which each small bullet turns away from the flight.</summary>
    public ValueConfigSearch AngleOffset { get; init; } = new("[{0}]Seed_Angle");

    private CharacterObjectBase Base => field ??= Get<CharacterObjectBase>();

    void IUpdate.OnInit()
    {
        if (Base.Caster is { } caster)
            Get<AutoDestroyObject>().SetDuration(DurationFly.For(caster));
    }

    void IUpdate.OnUpdate()
    {
        time += GameTime.Delta;
        if (Base.Caster is not { IsAlive: true } caster || time <= TimeSpawnBtw.For(caster))
            return;

        time = 0;
        float flight = GameUtility.GetAngle(Base.Movement.GetDirection());
        MiniBullet.Release(caster, Position, flight + AngleOffset.For(caster));
        MiniBullet.Release(caster, Position, flight - AngleOffset.For(caster));
    }
}
