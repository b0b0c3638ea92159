namespace Game.Data;

/// <summary>The progress of one hero. The caller saves the user section after a change.</summary>
public sealed class HeroSave
{
    /// <summary>A higher level or star count in a file is treated as damage.</summary>
    public const int MostSteps = 1000;

    public bool IsUnlocked { get; set; }
    public EHero Type { get; set; }
    public int Level { get; set; }
    public int Star { get; set; }

    /// <summary>The worn skin; -1 for none.</summary>
    public int SkinEquipped { get; set; } = -1;

    /// <summary>The worn skin. Null for none, and for one that the table no longer has.</summary>
    public HeroSkinEntity? GetSkinCurrent()
    {
        if (SkinEquipped == -1)
            return null;

        HeroSkinEntity? skin = DataManager.Base.HeroSkin.Get(SkinEquipped);
        if (skin == null)
            Logger.LogWarningOnce($"[Skin] {Type} wears the unknown skin {SkinEquipped} and is shown without it.");
        return skin;
    }

    public void UpgradeLevel() => Level++;

    public void UpgradeStar() => Star++;

    public void Unlocked() => IsUnlocked = true;
}
