namespace Game.Meta;

/// <summary>The groups of a chest's drops. A chest gives one drop of each group that it has.</summary>
public enum EChestReward
{
    Equipment = 0,
    Currency = 1,
    Fragment = 2,
    HeroFragment = 3,
    HeroStone = 4,
}
