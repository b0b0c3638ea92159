using System.Numerics;

namespace Engine;

/// <summary>A joint of a skeleton, and the names of the pictures that can hang on it.</summary>
internal sealed class Bone(string name, int parent, Vector2 joint)
{
    public string Name { get; } = name;

    /// <summary>Its place in the skeleton's list; parents stand before their children.</summary>
    public int Parent { get; } = parent;

    /// <summary>In art units from the figure's foot, y up.</summary>
    public Vector2 Joint { get; } = joint;

    /// <summary>The first one has the bone's own name.</summary>
    public List<string> Pictures { get; } = [name];

    /// <summary>Shows nothing until a clip asks for it.</summary>
    public bool IsHidden { get; init; }
}
