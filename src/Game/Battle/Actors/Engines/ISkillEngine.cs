/*
 * Describes actions with cooldowns and the engine that casts them for an actor. Callers address a
 * skill by its id, and the engine answers whether the cast or the cancellation took place.
 * NullSkillEngine fills the place for actors without skills by refusing every cast and finding no
 * skill.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>An action of an actor that has a cooldown.</summary>
public interface ISkill
{
    ActorBase? Caster { get; }

    int Id { get; }

    bool CanCast { get; }

    bool IsExecuting { get; }

    bool IsCoolingDown { get; }

    /// <summary>The seconds of the present cooldown that have passed.</summary>
    float CoolDownTimer { get; }

    void SetCoolDown(float time);

    float GetCoolDown();

    Stat GetCooldownStat();

    void Initialize(ActorBase actor);

    void Ticks();

    void Cast();

    void Stop();

    void AddModifierCooldown(StatModifier modifier);

    void RemoveModifierCooldown(StatModifier modifier);

    void SetStartCooldown(Stat cooldownStat);
}

/// <summary>All skills of an actor.</summary>
public interface ISkillEngine
{
    ActorBase? Owner { get; }

    /// <summary>While true, no skill can be cast.</summary>
    bool Lock { get; set; }

    bool IsSkillAvailable { get; }

    bool IsBusy { get; }

    bool CanCastSkill { get; }

    void Initialize(ActorBase owner);

    /// <summary>
    /// Null is a possible answer, as from NullSkillEngine, so check it before using the skill.
    /// </summary>
    ISkill? GetSkill(int id);

    bool CastSkill(int id);

    bool CancelSkill(int id);

    void CancelAllSkill();

    void Ticks();

    bool CastSkillRandom();

    void InterruptCurrentSkill();

    void AddModifierCooldownSkill(int id, StatModifier modifier);

    /// <summary>
    /// There is no counterpart that takes a modifier from all skills at once:
    /// RemoveModifierCooldown works on one id, so undoing this call takes one removal for each
    /// skill.
    /// </summary>
    void AddModifierCooldownAllSkill(StatModifier modifier);

    void RemoveModifierCooldown(int id, StatModifier modifier);
}

/// <summary>The skill engine of an actor without skills: always busy, never ready.</summary>
public sealed class NullSkillEngine : ISkillEngine
{
    public ActorBase? Owner => null;

    /// <summary>
    /// Keeps what is set, but changes nothing here, since casting is refused either way.
    /// </summary>
    public bool Lock { get; set; }

    public bool IsSkillAvailable => false;

    /// <summary>
    /// Code that waits for the engine to become free before it acts would wait forever on this one,
    /// so ask CanCastSkill or IsSkillAvailable as well.
    /// </summary>
    public bool IsBusy => true;

    public bool CanCastSkill => false;

    public void Initialize(ActorBase owner)
    {
    }

    public ISkill? GetSkill(int id) => null;

    public bool CastSkill(int id) => false;

    public bool CancelSkill(int id) => false;

    public void CancelAllSkill()
    {
    }

    public void Ticks()
    {
    }

    public bool CastSkillRandom() => false;

    public void InterruptCurrentSkill()
    {
    }

    public void AddModifierCooldownSkill(int id, StatModifier modifier)
    {
    }

    public void AddModifierCooldownAllSkill(StatModifier modifier)
    {
    }

    public void RemoveModifierCooldown(int id, StatModifier modifier)
    {
    }
}
