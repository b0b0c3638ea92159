using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A jet that grows out of the ground, stands for a while and sinks back. It lies along its forward axis.</summary>
public sealed class WaterPillar : BulletSimpleDamageObject
{
    /// <summary>The seconds in which it reaches its height.</summary>
    public const float TimeScaleUp = 0.5f;

    private const float TimeScaleDown = 0.5f;

    private float width;
    private float fullHeight;
    private float duration;
    private float age;

    public float Height { get; private set; }

    private BoxCollider Shape => field ??= Get<BoxCollider>();

    private WaterJetGraphic Picture => field ??= Get<WaterJetGraphic>();

    public static SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new WaterPillar(),
            new BoxCollider { IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
            new WaterJetGraphic(),
        ],
    };

    /// <param name="seconds">From now until it begins to sink.</param>
    public void Rise(float thickness, float height, float seconds)
    {
        (width, fullHeight, duration, age) = (thickness, height, seconds, 0);
        Reach(0);
        Play();
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        age += GameTime.Delta;
        float sunk = Math.Clamp((age - duration) / TimeScaleDown, 0, 1);
        Reach(fullHeight * Ease.OutQuad.At(MathF.Min(age / TimeScaleUp, 1)) * (1 - Ease.InQuad.At(sunk)));
        if (sunk == 1)
            Object.SetActive(false);
    }

    /// <summary>A box does not turn with its object, but its offset does.</summary>
    private void Reach(float height)
    {
        Height = height;
        (Shape.Size, Shape.Offset) = (new Vector2(width, height), new Vector2(height / 2, 0));
        (Picture.Width, Picture.Length) = (width, height);
    }
}
