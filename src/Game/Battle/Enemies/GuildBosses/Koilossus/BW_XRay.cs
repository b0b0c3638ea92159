/*
 * Builds a cross-shaped danger whose colliders and pictures hang on one turning object. Create
 * makes the object with its parts, and SetLength must follow, as it alone gives the colliders
 * their ends and the jets their length.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A cross of four jets that turns around its middle.</summary>
public sealed class BW_XRay : BulletSimpleDamageObject
{
    private const float JetWidth = 0.5f;

    /// <summary>
    /// Each bar runs through the middle and covers two opposite jets, so two bars serve four
    /// pictures at 0, 90, 180 and 270 degrees.
    /// </summary>
    private readonly LineCollider[] bars = [Bar(), Bar()];
    private readonly WaterJetGraphic[] rays = [.. Enumerable.Range(0, 4).Select(static _ => new WaterJetGraphic { Width = JetWidth })];

    public static SceneObject Create()
    {
        BW_XRay cross = new();
        return new SceneObject
        {
            Layer = LayerId.EnemyProjectile,
            Components = [cross, .. cross.bars, new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true }, new AutoRotateObject(), new AutoDestroyObject()],
            Children = [.. cross.rays.Select(static (ray, index) => new SceneObject("Ray") { LocalRotation = index * 90, Components = [ray] })],
        };
    }

    /// <summary>From the middle to the end of each jet.</summary>
    public void SetLength(float length)
    {
        // A length of 5 gives a reach of 4.75.
        float reach = length - JetWidth / 2;
        (bars[0].From, bars[0].To) = (new Vector2(-reach, 0), new Vector2(reach, 0));
        (bars[1].From, bars[1].To) = (new Vector2(0, -reach), new Vector2(0, reach));
        foreach (WaterJetGraphic ray in rays)
            ray.Length = length;
    }

    private static LineCollider Bar() => new() { Width = JetWidth, IsTrigger = true };
}
