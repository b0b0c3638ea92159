using Game.Data;

namespace Game.Battle;

/// <summary>Keeps an actor's health and armour, and raises an event when either is used up.</summary>
public abstract class HealthHandler(float health, float armor) : IHealthHandler
{
    private float healthPoint = health;
    private float armorPoint = armor;
    private float maxHP = health;
    private Stat? listenedHp;

    /// <summary>Raised when health or armour has changed.</summary>
    public event Action<HealthHandler>? OnUpdate;

    /// <summary>Raised once, when health reaches 0.</summary>
    public event Action? OnHealthDepleted;

    public event Action? OnArmorBroke;

    public ActorBase? Actor { get; set; }

    /// <summary>Health never rises above this, whatever the maximum is.</summary>
    public float Ceiling { get; set; } = float.PositiveInfinity;

    public bool IsDepleted => healthPoint <= 0;

    /// <summary>Makes the maximum follow the actor's health stat, also after the actor got new stats.</summary>
    public void SetActor(ActorBase actor)
    {
        Actor = actor;
        listenedHp?.RemoveListener(OnChangeMaxHp);
        listenedHp = actor.Stats.GetStat(StatKey.Hp);
        listenedHp?.AddListener(OnChangeMaxHp);
    }

    public void Reset(float health, float armor)
    {
        healthPoint = maxHP = health;
        armorPoint = armor;
        RaiseUpdate();
    }

    public virtual float GetHealth() => healthPoint;

    public virtual float GetArmor() => armorPoint;

    public float GetMaxHP() => maxHP;

    public virtual float GetPercentHealth() => maxHP > 0 ? healthPoint / maxHP : 0;

    /// <summary>Health above a lowered maximum is cut to the maximum first.</summary>
    public void AddHealth(float point) => SetHealth(MathF.Min(healthPoint, maxHP) + point);

    /// <summary>Has no effect on a dead actor.</summary>
    public void SetHealth(float health)
    {
        if (IsDepleted)
            return;

        healthPoint = Math.Clamp(health, 0, Math.Clamp(maxHP, 0, Ceiling));
        RaiseUpdate();
        if (healthPoint == 0)
            HealthDepleted();
    }

    /// <summary>Sets health without checks and without events.</summary>
    public void SetHealthForce(float health) => healthPoint = health;

    public void SetMaxHealth(float newValue) => maxHP = newValue;

    public void HealthDepleted() => Listeners.Call(OnHealthDepleted);

    public void RestoreHealth()
    {
        healthPoint = maxHP;
        SetHealth(maxHP);
    }

    public void AddArmor(int point) => SetArmor(point + (int)armorPoint);

    public void SetArmor(int armor)
    {
        if (armor < 1 && armorPoint <= 0)
            return;

        armorPoint = Math.Max(armor, 0);
        if (armorPoint == 0)
            ArmorDepleted();
        RaiseUpdate();
    }

    public void ResetArmor()
    {
        armorPoint = 0;
        ArmorDepleted();
        RaiseUpdate();
    }

    public void ArmorDepleted() => Listeners.Call(OnArmorBroke);

    /// <summary>Unsubscribes from the actor's stats, which may outlive the actor.</summary>
    public void Release()
    {
        listenedHp?.RemoveListener(OnChangeMaxHp);
        listenedHp = null;
    }

    /// <summary>Refreshes health bars when the actor was shown or hidden.</summary>
    internal void RaiseUpdate() => Listeners.Call(OnUpdate, this);

    private void OnChangeMaxHp(float newValue) => maxHP = (int)newValue;
}

public sealed class CharacterHealthHandler(int health, int armor) : HealthHandler(health, armor);
