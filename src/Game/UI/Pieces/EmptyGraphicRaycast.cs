namespace Game.UI;

/// <summary>Takes touches without showing anything.</summary>
public sealed class EmptyGraphicRaycast : Widget, IPointerListener
{
    public EmptyGraphicRaycast() => Anchor = Anchor.Fill;
}
