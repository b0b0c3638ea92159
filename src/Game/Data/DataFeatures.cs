namespace Game.Data;

/// <summary>
/// Hooks through which higher layers change what the player's data gives. A feature fills its hooks in <c>Connect</c>; an
/// empty hook means no bonus and no limit.
/// </summary>
public sealed class DataFeatures
{
    public IBattlePass? BattlePass { get; set; }

    /// <summary>The player's level and stats, as the running game keeps them.</summary>
    public IPlayerContext? Player { get; set; }

    /// <summary>The features that strengthen every hero, in the order in which they were added.</summary>
    public List<IHeroLayer> HeroLayers { get; } = [];

    /// <summary>The cards of the battle that is being played.</summary>
    public Func<DungeonBuffData?>? RunningCards { get; set; }

    /// <summary>Whether a subscription skips all rewarded ads.</summary>
    public Func<bool>? IsFreeRewardAd { get; set; }

    /// <summary>The factor by which subscriptions multiply the gold of a run; 1 without any.</summary>
    public Func<float>? ExtraGoldDungeon { get; set; }

    /// <summary>The same for the experience of a run.</summary>
    public Func<float>? ExtraExpDungeon { get; set; }

    /// <summary>The most steel that the quarry holds.</summary>
    public Func<double>? SteelCapacity { get; set; }

    /// <summary>The amount up to which energy is refilled over time.</summary>
    public Func<double>? EnergyCapacity { get; set; }

    /// <summary>The number of the gun that the next trial lends, -1 for none.</summary>
    public Func<int>? RecommendedGun { get; set; }

    /// <summary>Takes back a lent hero or gun, and decides which of the two the next trial lends. Called once whenever a run ends.</summary>
    public Action? EndTrial { get; set; }

    /// <summary>Called when the player has taken a hero on trial, so that the hero's sale can open.</summary>
    public Action<EHero>? HeroTried { get; set; }

    /// <summary>Whether the tutorial of the menu still has steps to show; heroes are lent only afterwards.</summary>
    public Func<bool>? IsTutorialOpen { get; set; }

    /// <summary>Lets the player choose from one waiting box. The box leaves the save with the choice; false if it is still there.</summary>
    public Func<EquipmentBoxData, Task<bool>>? OpenBoxes { get; set; }
}

public interface IBattlePass
{
    /// <summary>Whether the premium track of this season was bought.</summary>
    bool IsPremium { get; }

    /// <summary>The bonus share of fragments: 1 doubles them.</summary>
    float GetExtraFragmentDrop { get; }

    /// <inheritdoc cref="GetExtraFragmentDrop"/>
    float GetExtraStoneDrop { get; }

    void AddExp(long exp);
}

public interface IPlayerContext
{
    /// <summary>Adds experience to the account, which can raise its level.</summary>
    void AddExp(long exp);

    /// <summary>Rebuilds stats and items after tables or saves were replaced.</summary>
    void InitializePlayerData();
}
