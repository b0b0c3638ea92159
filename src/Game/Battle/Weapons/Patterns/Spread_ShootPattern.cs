using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A fan of bullets, once or several times in a row. Cards change its numbers between shots: more bullets, more volleys,
/// several side by side.
/// </summary>
public class Spread_ShootPattern : ShootPatternBase
{
    private const float ToRadians = MathF.PI / 180;

    /// <summary>How many bullets stand in the fan.</summary>
    public int BulletCount { get; set; } = 1;

    /// <summary>The bullets of the fan as it was set up, before any card changed it.</summary>
    public int OwnBulletCount { get; private set; } = 1;

    /// <summary>Degrees between them.</summary>
    public float SpreadAngle { get; set; }

    /// <summary>Where the first of them flies, in degrees from the aim.</summary>
    public float Rotation { get; set; }

    /// <summary>Volleys of one shot.</summary>
    public int Loop { get; set; } = 1;

    /// <summary>Seconds after each volley.</summary>
    public float LoopSpacing { get; set; }

    public int BulletPerEmitter { get; set; } = 1;

    /// <summary>How far apart those of one place leave, side by side.</summary>
    public float EmitOffset { get; set; }

    /// <summary>How far from the muzzle they begin.</summary>
    public float SpreadRadius { get; init; }

    /// <summary>Added to the way of each, not to its place.</summary>
    public float Pitch { get; init; }

    /// <summary>Degrees by which each bullet may stray to either side.</summary>
    public float Scatter { get; init; }

    /// <summary>All fly exactly where the holder looks.</summary>
    public bool UseDirectFacing { get; init; }

    /// <summary>Angles count from where the holder looks; otherwise from the right.</summary>
    public bool FacingTarget { get; init; } = true;

    /// <summary>The second bullet flies along the aim, the first beside it.</summary>
    public bool CenterOnMiddleBullet { get; init; }

    public ValueConfigSearch BulletSizeConfig { get; init; } = new("", "1");

    /// <summary>A row for the holder, if there is one, replaces <see cref="BulletCount"/>.</summary>
    public ValueConfigSearch TotalBulletPerLoop { get; init; } = new();

    /// <summary>Seconds between two places of the fan.</summary>
    public ValueConfigSearch EmitSpacingTime { get; init; } = new();

    /// <summary>A row for the holder, if there is one, replaces <see cref="SpreadAngle"/>.</summary>
    public ValueConfigSearch SpreadAngleConfig { get; init; } = new();

    /// <summary>Each bullet of a shot waits so much longer than the one before.</summary>
    public ValueConfigSearch DelayShootEachBullet { get; init; } = new();

    protected float BulletSize { get; private set; } = 1;

    protected float EmitSpacing { get; private set; }

    protected float DelayStep { get; private set; }

    public override ShootPatternBase SetUp(ActorBase actor)
    {
        Spread_ShootPattern pattern = (Spread_ShootPattern)base.SetUp(actor);
        pattern.BulletSize = Read(BulletSizeConfig, 1);
        pattern.OwnBulletCount = pattern.BulletCount = (int)Read(TotalBulletPerLoop, BulletCount);
        pattern.SpreadAngle = Read(SpreadAngleConfig, SpreadAngle);
        pattern.EmitSpacing = Read(EmitSpacingTime, 0);
        pattern.DelayStep = Read(DelayShootEachBullet, 0);
        if (CenterOnMiddleBullet)
            pattern.Rotation = -pattern.SpreadAngle;
        return pattern;

        float Read(ValueConfigSearch config, float otherwise) => config.Clone().For(actor.Object) is not 0 and float value ? value : otherwise;
    }

    public override async Task Trigger(Shot shot)
    {
        if (shot.Holder.IsDead)
            return;

        Grow(BulletCount);
        SceneObject? target = TargetOf(shot);
        int released = 0;

        for (int loop = 0; loop < Loop; loop++)
        {
            for (int i = 0; i < Emitters.Count; i++)
            {
                Place(Emitters[i], i, shot);
                for (int bullet = 0; bullet < BulletPerEmitter; bullet++)
                    Release(shot, Emitters[i], BulletSize, target, OffsetOf(bullet), DelayStep * released++);

                if (EmitSpacing > 0)
                    await Pause(EmitSpacing);
            }

            if (LoopSpacing > 0)
                await Pause(LoopSpacing);
        }
    }

    protected virtual SceneObject? TargetOf(Shot shot) => shot.TrackingTarget?.GetMidTransform();

    /// <summary>Says where one place of the fan lies and where it shoots.</summary>
    protected virtual void Place(ProjectileEmitter emitter, int index, Shot shot)
    {
        float angle = Rotation + SpreadAngle * index;
        float aim = FacingTarget ? MathF.Atan2(shot.Facing.Y, shot.Facing.X) / ToRadians : 0;
        float stray = Scatter > 0 ? Dice.Range(-Scatter, Scatter) : 0;
        emitter.Direction = UseDirectFacing ? shot.Facing : RotationToVector(Pitch + aim + angle + stray);
        emitter.Position = shot.Muzzle + SpreadRadius * RotationToVector(angle);
        emitter.Power = shot.Facing == Vector2.Zero ? 1 : shot.Facing.Length();
    }

    private static Vector2 RotationToVector(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * ToRadians);
        return new Vector2(cos, sin);
    }

    private float OffsetOf(int bullet) =>
        (BulletPerEmitter % 2 == 0 ? EmitOffset / 2 : 0) + EmitOffset * (bullet - BulletPerEmitter / 2);
}
