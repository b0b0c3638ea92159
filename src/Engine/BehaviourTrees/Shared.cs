namespace Engine;

/// <summary>A value that the nodes of a tree share.</summary>
public sealed class Shared<T>
{
    public T? Value { get; set; }
}
