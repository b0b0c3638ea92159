namespace Game.Battle;

/// <summary>Events of skills.</summary>
public static class SkillEvents
{
    extension(EventKey)
    {
        /// <summary>The caster, the number of its earlier casts of this skill, the cast limit (0 for none) and the skill's id.</summary>
        public static EventKey<ActorBase, int, int, int> OnCastSkill => new(10013);
    }
}
