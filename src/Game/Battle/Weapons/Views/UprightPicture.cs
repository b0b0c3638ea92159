using System.Numerics;

namespace Game.Battle;

/// <summary>Mirrors the picture of a shot that flies to the left, so that it is not upside down.</summary>
public sealed class UprightPicture : Component
{
    protected override void OnAnimate(float delta) => Object.LocalScale = new Vector2(1, Object.Parent!.Forward.X < 0 ? -1 : 1);
}
