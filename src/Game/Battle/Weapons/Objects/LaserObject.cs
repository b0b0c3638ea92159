using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A beam that damages all targets it touches while it is on. It may be rotated meanwhile.</summary>
public sealed class LaserObject : BulletSimpleDamageObject
{
    private const int Endless = 999999;

    private AutoDestroyObject Life => field ??= Get<AutoDestroyObject>();

    private LineCollider Beam => field ??= Get<LineCollider>();

    private BeamGraphic Picture => field ??= Get<BeamGraphic>();

    public float Length { get; init; } = 22;

    /// <summary>The beam passes through walls.</summary>
    public bool GoesThroughGround { get; init; }

    /// <summary>The current position of the beam's far end.</summary>
    public override Vector2 GetDamagePosition() => Object.ToWorld(Beam.To);

    /// <param name="angleStart">Degrees, counter-clockwise from the right.</param>
    public void Play(float angleStart, Stat damage, float timeDestroy)
    {
        DmgStat = damage;
        Object.Rotation = angleStart;
        Life.SetDuration(timeDestroy);
        Hit.SetIsFullTimeHit(true);
        Play();
        SetMaxHitToTarget(Endless);
        Reach();
    }

    public void SetDirection(Vector2 direction)
    {
        Object.Forward = direction;
        Reach();
    }

    /// <summary>Call it after <see cref="Play(float, Stat, float)"/>, which removes earlier listeners.</summary>
    public void SetOnDestroyCallback(Action callback) => Life.OnComplete += callback;

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        Reach();
    }

    private void Reach()
    {
        float reach = GoesThroughGround ? Length : Physics.Ray(Position, Forward * Length, Layers.Ground)?.Distance ?? Length;

        // The collider and the picture are scaled with the object.
        reach /= Object.LocalScale.X;
        Beam.To = new Vector2(reach, 0);
        Picture.Length = reach;
    }
}
