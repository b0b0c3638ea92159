namespace Game.Meta;

/// <summary>Ten hero chests on five strips. Each chest keeps its own find, also where the pop-up adds equal ones up.</summary>
public sealed class UIChestRewardHero10Panel : UIChestRewardHeroPanel;
