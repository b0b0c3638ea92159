using Game.Data;

namespace Game.Battle;

/// <summary>The clocks of a skill: start cooldown, cooldown, ready, executing, and cooldown again. They run on game time.</summary>
/// <param name="id">Unique among the skills of one actor.</param>
public abstract class BaseSkill(int id) : ISkill
{
    private readonly Stat cooldown = new();
    private Stat cooldownStart = new();
    private float startingCooldownTimer;
    private bool isStartCooldown;

    public int Id => id;

    public ActorBase? Caster { get; private set; }

    /// <summary>Casts since the skill was initialised.</summary>
    public int TotalCast { get; set; }

    /// <summary>Seconds for which a cast keeps the caster from casting anything; null for no such lock.</summary>
    public ValueConfigSearch? TimeLockOtherSkill { get; init; }

    public virtual bool CanCast => !IsCoolingDown && !IsExecuting;

    public bool IsExecuting { get; private set; }

    public bool IsCoolingDown { get; private set; } = true;

    public float CoolDownTimer { get; private set; }

    /// <summary>A new skill waits one full cooldown before its first cast.</summary>
    public virtual void Initialize(ActorBase actor)
    {
        Caster = actor;
        TotalCast = 0;
        isStartCooldown = false;
        cooldown.RecalculateValue();
        StartCooldown();
    }

    public void Ticks()
    {
        if (isStartCooldown)
        {
            startingCooldownTimer += GameTime.Delta;
            isStartCooldown = startingCooldownTimer <= cooldownStart.Value;
            return;
        }

        if (IsCoolingDown && (CoolDownTimer += GameTime.Delta) >= cooldown.Value)
        {
            (IsCoolingDown, CoolDownTimer) = (false, 0);
            OnCooldownComplete();
        }

        if (IsExecuting)
            OnExecuting();
    }

    /// <summary>Does not test <see cref="CanCast"/>: that is up to the caller.</summary>
    public virtual void Cast()
    {
        IsExecuting = true;
        OnCasting();
        if (TimeLockOtherSkill != null && Caster is { } caster)
            caster.SkillWork.Run(LockOtherSkills(caster, TimeLockOtherSkill.For(caster)));
    }

    public virtual void Stop() => IsExecuting = false;

    public virtual void StartCooldown() => (IsCoolingDown, CoolDownTimer) = (true, 0);

    /// <summary>Sets how much of the cooldown has passed.</summary>
    public void SetCoolDown(float time) => CoolDownTimer = time;

    public float GetCoolDown() => cooldown.Value;

    public Stat GetCooldownStat() => cooldown;

    public void AddModifierCooldown(StatModifier modifier) => cooldown.AddModifier(modifier);

    public void RemoveModifierCooldown(StatModifier modifier) => cooldown.RemoveModifier(modifier);

    /// <summary>A wait during which the cooldown does not advance.</summary>
    public void SetStartCooldown(Stat cooldownStat)
    {
        (cooldownStart, isStartCooldown, startingCooldownTimer) = (cooldownStat, true, 0);
        cooldownStart.RecalculateValue();
    }

    /// <summary>The skill has been put into the engine on this object.</summary>
    protected internal virtual void AttachTo(SceneObject holder)
    {
    }

    protected virtual void OnCooldownComplete()
    {
    }

    protected virtual void OnCasting()
    {
    }

    /// <summary>In each fixed step of a cast.</summary>
    protected virtual void OnExecuting()
    {
    }

    private static async Task LockOtherSkills(ActorBase caster, float seconds)
    {
        caster.SkillEngine.Lock = true;
        try
        {
            await caster.SkillWork.Wait(seconds);
        }
        finally
        {
            caster.SkillEngine.Lock = false;
        }
    }
}
