using Game.Data;

namespace Game.Battle;

/// <summary>The skills of one actor: it advances their cooldowns and casts them by id or at random.</summary>
public sealed class SkillEngine(params IReadOnlyList<BaseSkill> skills) : Component, ISkillEngine
{
    private readonly List<BaseSkill> allSkills = [.. skills];
    private readonly List<BaseSkill> allSkillsDict = [];
    private readonly List<BaseSkill> skillAvailable = [];
    private int attached;

    public ActorBase? Owner { get; private set; }

    public bool Lock { get; set; }

    public IReadOnlyList<BaseSkill> AllSkills => allSkills;

    /// <summary>The skill that was cast last.</summary>
    public ISkill? CurrentSkill { get; private set; }

    /// <summary>Skills of others that are ticked here too, and get the cooldown modifiers for all skills.</summary>
    public List<BaseSkill> SkillRunOverLifetime { get; } = [];

    /// <summary>Some skill was ready at the last tick.</summary>
    public bool IsSkillAvailable => skillAvailable.Count > 0;

    public bool IsBusy => allSkillsDict.Exists(static skill => skill.IsExecuting);

    public bool CanCastSkill => allSkillsDict.Exists(static skill => skill.CanCast);

    public void Initialize(ActorBase owner)
    {
        Owner = owner;
        allSkillsDict.Clear();
        skillAvailable.Clear();
        AttachSkills();
        foreach (BaseSkill skill in allSkills)
            Register(skill, owner);
    }

    /// <summary>Gives the actor a further skill.</summary>
    public void Add(BaseSkill skill)
    {
        allSkills.Add(skill);
        if (Owner == null)
            return;

        AttachSkills();
        Register(skill, Owner);
    }

    public ISkill? GetSkill(int id)
    {
        foreach (BaseSkill skill in allSkillsDict)
        {
            if (skill.Id == id)
                return skill;
        }

        return null;
    }

    /// <summary>Casts whether or not the skill is ready. Only the lock, death and an unknown id refuse.</summary>
    public bool CastSkill(int id)
    {
        if (Lock || Owner is not { IsDead: false } || GetSkill(id) is not { } skill)
            return false;

        CurrentSkill = skill;
        skill.Cast();
        return true;
    }

    public bool CastSkillRandom() => !Lock && skillAvailable.Count > 0 && CastSkill(Dice.Pick(skillAvailable).Id);

    public bool CancelSkill(int id)
    {
        ISkill? skill = GetSkill(id);
        skill?.Stop();
        return skill != null;
    }

    public void CancelAllSkill()
    {
        for (int i = 0; i < allSkillsDict.Count; i++)
            allSkillsDict[i].Stop();
    }

    public void InterruptCurrentSkill()
    {
        ISkill? skill = CurrentSkill;
        CurrentSkill = null;
        skill?.Stop();
    }

    public void Ticks()
    {
        for (int i = 0; i < allSkillsDict.Count; i++)
            allSkillsDict[i].Ticks();
        for (int i = 0; i < SkillRunOverLifetime.Count; i++)
            SkillRunOverLifetime[i].Ticks();

        foreach (BaseSkill skill in allSkillsDict)
        {
            if (!skill.CanCast)
                skillAvailable.Remove(skill);
            else if (!skillAvailable.Contains(skill))
                skillAvailable.Add(skill);
        }
    }

    public void AddModifierCooldownSkill(int id, StatModifier modifier) => GetSkill(id)?.AddModifierCooldown(modifier);

    public void AddModifierCooldownAllSkill(StatModifier modifier)
    {
        foreach (BaseSkill skill in allSkillsDict.Concat(SkillRunOverLifetime))
            skill.AddModifierCooldown(modifier);
    }

    public void RemoveModifierCooldown(int id, StatModifier modifier) => GetSkill(id)?.RemoveModifierCooldown(modifier);

    /// <summary>Attaches before a pool captures the object, so that the runners count as part of the template.</summary>
    protected override void OnCreated() => AttachSkills();

    private void AttachSkills()
    {
        while (attached < allSkills.Count)
            allSkills[attached++].AttachTo(Object);
    }

    /// <summary>Of two skills with one id, the second is left out.</summary>
    private void Register(BaseSkill skill, ActorBase owner)
    {
        if (GetSkill(skill.Id) != null)
        {
            Logger.Missing(SkillCheck.Line(SkillCheck.NameOf(Object), SkillCheck.UsedTwice(skill.Id)));
            return;
        }

        skill.Initialize(owner);
        allSkillsDict.Add(skill);
    }
}
