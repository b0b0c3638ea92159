namespace Game.Battle;

/// <summary>Casts skill 0 and leaves the state as it is.</summary>
public sealed class NormalAttackAction : InstantAction
{
    protected override void Act() => Actor.SkillEngine.CastSkill(0);
}
