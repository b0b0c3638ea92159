namespace Game.Data;

/// <summary>One star step of a hero. The bonus is that of the star count, not of the step: earlier rows are not added.</summary>
public sealed class HeroStarUpgradeEntity
{
    public EHero Hero { get; init; }

    /// <summary>The star count that the step reaches.</summary>
    public int Star { get; init; }

    [Within(1)]
    public int Fragment { get; init; }

    [Column("HpBase")]
    public float HpBaseAdd { get; init; }

    [Column("DmgBase")]
    public float DmgBaseAdd { get; init; }

    [Column("HpGrown")]
    public float HpGrownAdd { get; init; }

    [Column("DmgGrown")]
    public float DmgGrownAdd { get; init; }

    public ResourceData HeroFragment { get; internal set; } = new();
}
