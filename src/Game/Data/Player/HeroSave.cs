namespace Game.Data;

/// <summary>How far the player has brought one hero. Who changes it saves the user section.</summary>
public sealed class HeroSave
{
    public bool IsUnlocked { get; set; }
    public EHero Type { get; set; }
    public int Level { get; set; }
    public int Star { get; set; }

    /// <summary>The skin that he wears, -1 for none.</summary>
    public int SkinEquipped { get; set; } = -1;

    public void UpgradeLevel() => Level++;

    public void UpgradeStar() => Star++;

    public void Unlocked() => IsUnlocked = true;
}
