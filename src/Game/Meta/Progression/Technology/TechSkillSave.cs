namespace Game.Meta;

public sealed class TechSkillSave
{
    public int Id { get; set; }

    public int CurrentLevel { get; set; }
}
