using Game.Data;

namespace Game.Battle;

/// <summary>Costs the owner a share of health and damage; in return every enemy spawns with half of its health.</summary>
public sealed class AllInBuff : AbstractBuff
{
    private const float EnemyHealth = 0.5f;

    public ValueConfigSearch Rate { get; init; } = new("Buff_AllIn_Rate", 0.5f);

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Dmg];

    public override void Play()
    {
        Caster.HealthHandler?.SetHealth(Caster.GetHealthPoint() * Rate.FloatValue);
        Caster.Stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.PercentAdd, -Rate.FloatValue), this);
        AddToOwner(StatKey.Dmg);
    }

    protected override void OnEnabled() => Listen(EventKey.GameStart, (_, _) => ShowEffect(CardEffects.AllIn));

    protected override void OnCreated() => Listen(EventKey.ActorSpawn, static (actor, _, _) =>
    {
        if (actor.GetCharacterType() is ECharacterType.Enemy or ECharacterType.Boss && actor.HealthHandler is { } health)
            health.SetHealth(health.GetMaxHP() * EnemyHealth);
    });
}
