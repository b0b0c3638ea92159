namespace Game.Battle;

/// <summary>Checks each skill of each kind of actor at its first cast, and logs its problems once.</summary>
internal sealed class CheckedSkills
{
    private readonly Dictionary<(string Template, int Skill), bool> verdicts = [];

    public bool IsSound(SceneObject caster, BaseSkill skill)
    {
        if (verdicts.TryGetValue((caster.TemplateId, skill.Id), out bool isSound))
            return isSound;

        IReadOnlyList<string> problems = SkillCheck.ProblemsOf(caster, skill);
        foreach (string problem in problems)
            Logger.Missing(problem);

        // Actors that come from no template need not be alike.
        if (caster.TemplateId != "")
            verdicts[(caster.TemplateId, skill.Id)] = problems.Count == 0;
        return problems.Count == 0;
    }
}
