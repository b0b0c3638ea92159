using Game.Core;

namespace Game.Home;

/// <summary>Lays copies of a template around its object, each turned by its angle, to try out a ring pattern.</summary>
public sealed class TestGenObjectCircle : GenObjectByAngle
{
    protected override void Place(SceneObject copy, float angle)
    {
        base.Place(copy, angle);
        copy.LocalRotation = angle;
    }
}
