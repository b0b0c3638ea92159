using Game.Data;

namespace Game.Meta;

/// <summary>The skins that the player owns. The skin that each hero wears is stored in the user section.</summary>
public sealed class HeroSkinSaves() : BaseDatasave("HeroSkin")
{
    public Dictionary<int, HeroSkinSave> Skins { get; set; } = [];

    public bool IsUnlockedSkin(int skinId) => Skins.ContainsKey(skinId);

    public void UnlockSkin(HeroSkinSave skin)
    {
        if (Skins.TryAdd(skin.SkinId, skin))
            Save();
    }
}
