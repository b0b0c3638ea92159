using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Turns a laser towards a target at a limited speed, after a short delay.</summary>
public sealed class LaserTracking : Component
{
    private Ref<SceneObject> target;
    private Stat? rotateSpeed;
    private float time;

    public float StartDelay { get; init; } = 0.5f;

    /// <summary>Points the laser at a position at once.</summary>
    public void SetStartPos(Vector2 pos) => Object.Forward = pos - Position;

    public void SetTarget(SceneObject? target) => this.target = target?.Ref() ?? default;

    /// <param name="rotateSpeed">Degrees a second.</param>
    public void SetRotation(Stat rotateSpeed) => this.rotateSpeed = rotateSpeed;

    protected override void OnEnabled() => time = 0;

    protected override void OnUpdate(float delta)
    {
        if (time < StartDelay)
            time += delta;
        else if (target.Value is { } followed && rotateSpeed != null)
            Object.Forward = BulletMoveForwardHandler.Turn(Forward, followed.Position - Position, float.DegreesToRadians(rotateSpeed.Value * delta));
    }
}
