namespace Game.Meta;

/// <summary>The reveal of one golden chest, or of ten on five strips.</summary>
public sealed class UIChestRewardGoldenPanel : UIChestRewardSilverPanel;
