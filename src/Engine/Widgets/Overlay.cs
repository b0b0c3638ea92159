namespace Engine;

/// <summary>Takes all the room of its parent; its children hold on to the edges that they name.</summary>
public class Overlay : Widget
{
    public Overlay() => Anchor = Anchor.Fill;
}

/// <summary>Children on top of each other, in the middle; as large as the largest.</summary>
public class Stack : Widget;
