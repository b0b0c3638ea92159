namespace Engine;

/// <summary>Takes all the room of its parent; its children hold on to the edges that they name.</summary>
public class Overlay : Widget
{
    public Overlay() => Anchor = Anchor.Fill;
}
