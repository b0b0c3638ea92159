namespace Game.Meta;

/// <summary>The kind of a block of the mine.</summary>
public enum EQuagmire
{
    /// <summary>No block: the position stays empty.</summary>
    Null = 0,
    Normal = 1,
    Stone = 2,
}
