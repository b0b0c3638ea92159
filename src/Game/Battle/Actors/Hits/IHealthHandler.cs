namespace Game.Battle;

/// <summary>Health and armour of one actor.</summary>
public interface IHealthHandler
{
    ActorBase? Actor { get; set; }

    void AddArmor(int point);

    void AddHealth(float point);

    void ArmorDepleted();

    float GetArmor();

    float GetHealth();

    float GetMaxHP();

    /// <summary>The share that is left, 0 to 1.</summary>
    float GetPercentHealth();

    void HealthDepleted();

    void Reset(float health, float armor);

    void ResetArmor();

    void RestoreHealth();

    void SetActor(ActorBase actor);

    void SetArmor(int armor);

    void SetHealth(float health);

    void SetMaxHealth(float newValue);
}
