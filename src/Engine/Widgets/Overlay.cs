namespace Engine;

/// <summary>Fills its parent. Its children use their anchors.</summary>
public class Overlay : Widget
{
    public Overlay() => Anchor = Anchor.Fill;
}
