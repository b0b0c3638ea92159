/*
 * Records whether the node at one level and index is claimed.
 */
namespace Game.Meta;

public sealed class SkillTreeSave
{
    public int Level { get; set; }

    public int Index { get; set; }

    public bool IsClaimed { get; set; }
}
