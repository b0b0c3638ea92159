namespace Game.Battle;

/// <summary>Marks a helper of a step or bullet that reads rows of the caster. <see cref="SkillCheck"/> looks for them too.</summary>
public interface ITuningRows;
