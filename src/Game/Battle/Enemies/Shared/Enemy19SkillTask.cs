namespace Game.Battle;

/// <summary>One aimed bullet.</summary>
public class Enemy19SkillTask : SkillTaskShotBullet;
