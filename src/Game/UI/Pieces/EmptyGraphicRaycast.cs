namespace Game.UI;

/// <summary>An invisible widget that receives touches.</summary>
public sealed class EmptyGraphicRaycast : Widget, IPointerListener
{
    public EmptyGraphicRaycast() => Anchor = Anchor.Fill;
}
