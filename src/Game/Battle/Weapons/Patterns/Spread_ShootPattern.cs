using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Fires one or several volleys of a fan of bullets. Cards change its values between shots, for more bullets, volleys or
/// parallel bullets.
/// </summary>
public class Spread_ShootPattern : ShootPatternBase
{
    private const float ToRadians = MathF.PI / 180;

    /// <summary>The number of bullets in the fan.</summary>
    public int BulletCount { get; set; } = 1;

    /// <summary>The number of bullets before any card changed it.</summary>
    public int OwnBulletCount { get; private set; } = 1;

    /// <summary>Degrees between neighbouring bullets.</summary>
    public float SpreadAngle { get; set; }

    /// <summary>The angle of the first bullet, in degrees from the direction of aim.</summary>
    public float Rotation { get; set; }

    /// <summary>Volleys per shot.</summary>
    public int Loop { get; set; } = 1;

    /// <summary>Seconds after each volley.</summary>
    public float LoopSpacing { get; set; }

    public int BulletPerEmitter { get; set; } = 1;

    /// <summary>Units between the parallel bullets of one emitter.</summary>
    public float EmitOffset { get; set; }

    /// <summary>The distance from the muzzle at which bullets start.</summary>
    public float SpreadRadius { get; init; }

    /// <summary>Degrees added to the direction of each bullet, but not to its starting place.</summary>
    public float Pitch { get; init; }

    /// <summary>The largest random deviation of a bullet, in degrees.</summary>
    public float Scatter { get; init; }

    /// <summary>All bullets fly exactly in the direction of aim.</summary>
    public bool UseDirectFacing { get; init; }

    /// <summary>Measures angles from the direction of aim; otherwise from the right.</summary>
    public bool FacingTarget { get; init; } = true;

    /// <summary>The second bullet flies in the direction of aim, with the first beside it.</summary>
    public bool CenterOnMiddleBullet { get; init; }

    public ValueConfigSearch BulletSizeConfig { get; init; } = new("", "1");

    /// <summary>A configuration value for the holder replaces <see cref="BulletCount"/>.</summary>
    public ValueConfigSearch TotalBulletPerLoop { get; init; } = new();

    /// <summary>Seconds between two bullets of the fan.</summary>
    public ValueConfigSearch EmitSpacingTime { get; init; } = new();

    /// <summary>A configuration value for the holder replaces <see cref="SpreadAngle"/>.</summary>
    public ValueConfigSearch SpreadAngleConfig { get; init; } = new();

    /// <summary>Seconds that each bullet of a shot waits longer than the previous one before it moves.</summary>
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
