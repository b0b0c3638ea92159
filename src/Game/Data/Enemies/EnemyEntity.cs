namespace Game.Data;

/// <summary>One kind of enemy. Its id is also the name of its template and of its configuration values.</summary>
public sealed class EnemyEntity
{
    public string Id { get; init; } = "";

    [Within(1)]
    public float BaseHp { get; init; }
    public float BaseDmg { get; init; }
    public float BaseSpeed { get; init; }
    public float BaseRangeAtk { get; init; }

    /// <summary>The factor of all cooldowns of the enemy's skills.</summary>
    [Within(0.01)]
    public float BaseCooldownAtk { get; init; }

    [Within(0.1)]
    public float BodySize { get; init; }
    public BodyKind BodyType { get; init; }

    /// <summary>Added for each level, times the factor of the world.</summary>
    public float HpGrown { get; init; }

    /// <inheritdoc cref="HpGrown"/>
    public float DmgGrown { get; init; }

    /// <summary>The seconds until the cooldown of the first skill starts.</summary>
    public float StartCooldown { get; init; }

    [Column("Tag")]
    public List<ETag> MonsterTags { get; init; } = [];

    public bool IsBoss => MonsterTags.Contains(ETag.Boss);

    public void GetStats(IStatGroup stats) => stats
        .SetBaseValue(StatKey.Hp, BaseHp)
        .SetBaseValue(StatKey.Dmg, BaseDmg)
        .SetBaseValue(StatKey.SpeedMove, BaseSpeed)
        .SetBaseValue(StatKey.Cooldown, BaseCooldownAtk);
}
