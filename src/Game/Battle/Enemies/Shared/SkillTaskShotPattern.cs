namespace Game.Battle;

/// <summary>The figure of bullets, under the name by which other casters use it.</summary>
public class SkillTaskShotPattern : Enemy23SkillTask;
