/*
 * Each draw lays a gradient over the camera's visible area, as strong as the storm's distance from
 * its start or end allows.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Darkens the landscape behind the fight while a <see cref="ThunderStorm"/> lasts.</summary>
internal sealed class StormGloom : ViewGraphic
{
    private const float FadeSeconds = 0.5f;
    private static readonly Color Gloom = Color.Hex("0E1030");

    private ThunderStorm Storm => field ??= Get<ThunderStorm>();

    public override void Draw(Batch batch)
    {
        // At 0.25 seconds from an edge the strength is 0.5, which halves both fade factors.
        float strength = Math.Clamp(Storm.SecondsFromEdge / FadeSeconds, 0, 1);
        batch.Gradient(Matrix3x2.Identity, Camera.Main.DrawnArea, Gloom.Faded(0.7f * strength), Gloom.Faded(0.25f * strength));
    }
}
