using Game.Core;

namespace Game.Battle;

/// <summary>
/// Fades the picture of a shot that passes through walls while it is inside the ground: it cannot hit there, but its
/// way back out remains visible.
/// </summary>
public sealed class FaintInGround : Component
{
    private const float Opacity = 0.25f;

    protected override void OnAnimate(float delta)
    {
        bool isInside = Physics.At(Object.Position, Layers.Ground) != null;
        Get<SpriteGraphic>().Tint = Color.White.WithAlpha(isInside ? Opacity : 1);
    }
}
