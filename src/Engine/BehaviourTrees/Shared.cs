namespace Engine;

/// <summary>A value shared by the nodes of a tree.</summary>
public sealed class Shared<T>
{
    public T? Value { get; set; }
}
