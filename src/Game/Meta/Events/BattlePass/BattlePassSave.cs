namespace Game.Meta;

/// <summary>What was claimed of one level.</summary>
public sealed class BattlePassSave
{
    public int Id { get; set; }

    public int Level { get; set; }

    public bool FreeClaimed { get; set; }

    public bool PremiumClaimed { get; set; }
}
