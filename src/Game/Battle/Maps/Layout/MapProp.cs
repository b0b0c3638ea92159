namespace Game.Battle;

/// <summary>A picture that stands on the ground of a cell or hangs from its ceiling.</summary>
public sealed record MapProp(MapCell Cell, Sprite Sprite, float Scale)
{
    public bool Hangs => !Sprite.Points.ContainsKey("foot");
}
