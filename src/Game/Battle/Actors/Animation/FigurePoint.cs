using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Keeps its object on a named point of the actor's figure, looking along the bone: shots leave where the barrel ends.
/// </summary>
public sealed class FigurePoint(string name) : Component
{
    private AnimationHandler? Animation => field ??= Object.Parent?.FindAbove<AnimationHandler>();

    /// <summary>Where the point is drawn in this frame; the object follows only with the next fixed step.</summary>
    public Vector2 DrawnPosition => Animation?.Anim?.PlaceOf(name).Position ?? Object.DrawPosition;

    /// <summary>Bullets start in a fixed step, so it uses the pose of this step, not that of the last frame.</summary>
    protected override void OnFixedUpdate(float step)
    {
        if (Animation?.Anim is not { } figure)
            return;

        BonePlace place = figure.PlaceOf(name, figure.Object.WorldMatrix, Renderer.ART_UNIT);
        Position = place.Position;
        Object.Forward = place.Forward;
    }
}
