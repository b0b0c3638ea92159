/*
 * Holds the saved nodes of one level; they are found by Index, not by list position.
 */
namespace Game.Meta;

public sealed class SkillTreeLevelSave
{
    public int Level { get; set; }

    public List<SkillTreeSave> Saves { get; set; } = [];
}
