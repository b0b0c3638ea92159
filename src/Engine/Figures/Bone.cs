using System.Numerics;

namespace Engine;

/// <summary>A joint of a skeleton, and the names of the pictures that it can show.</summary>
internal sealed class Bone(string name, int parent, Vector2 joint)
{
    public string Name { get; } = name;

    /// <summary>The index of the parent in the skeleton's list. Parents come before their children.</summary>
    public int Parent { get; } = parent;

    /// <summary>The position relative to the figure's foot in art units, y up.</summary>
    public Vector2 Joint { get; } = joint;

    /// <summary>The first picture has the bone's own name.</summary>
    public List<string> Pictures { get; } = [name];

    /// <summary>Whether the bone is invisible until a clip shows it.</summary>
    public bool IsHidden { get; init; }
}
