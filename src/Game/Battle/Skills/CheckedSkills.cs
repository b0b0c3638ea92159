namespace Game.Battle;

/// <summary>Checks each skill of each kind of actor at its first cast, and logs its problems once.</summary>
internal sealed class CheckedSkills
{
    private readonly Dictionary<(string Caster, string Holder, int Skill), bool> results = [];

    /// <param name="holder">What carries the skill: the caster, or an object that it has placed.</param>
    public bool IsValid(SceneObject caster, SceneObject holder, BaseSkill skill)
    {
        (string, string, int) key = (caster.TemplateId, holder.TemplateId, skill.Id);
        if (results.TryGetValue(key, out bool isValid))
            return isValid;

        IReadOnlyList<string> problems = SkillCheck.ProblemsOf(caster, skill);
        foreach (string problem in problems)
            Logger.Missing(problem);

        // Actors that come from no template need not be alike.
        if (caster.TemplateId != "")
            results[key] = problems.Count == 0;
        return problems.Count == 0;
    }
}
