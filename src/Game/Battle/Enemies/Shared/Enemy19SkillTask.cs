namespace Game.Battle;

/// <summary>Spinepuff and others: one aimed bullet.</summary>
public class Enemy19SkillTask : SkillTaskShotBullet;
