using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Sells skins and puts them on heroes. A skin is bought once, for all heroes.</summary>
public sealed class HeroSkinService(HeroSkinSaves owned, UserSave user, ResourcesSave wallet) : Service
{
    public bool IsUnlocked(HeroSkinEntity skin) => owned.IsUnlockedSkin(skin.SkinId);

    /// <summary>Pays a skin's resource price and unlocks it. False for an owned skin and for one that is sold in the store.</summary>
    public bool Buy(HeroSkinEntity skin)
    {
        if (IsUnlocked(skin) || skin.Cost?.Data is not ResourceData price || !wallet.TryPay(price))
            return false;

        Unlock(skin);
        return true;
    }

    /// <summary>Gives a skin that has been paid for.</summary>
    public void Unlock(HeroSkinEntity skin)
    {
        owned.UnlockSkin(new HeroSkinSave { SkinId = skin.SkinId });
        Messenger.Broadcast(EventKey.HeroSkinUpdated, skin.SkinId);
    }

    public bool Equip(EHero hero, HeroSkinEntity skin)
    {
        if (!IsUnlocked(skin))
            return false;

        Wear(hero, skin.SkinId);
        return true;
    }

    public void UnEquip(EHero hero) => Wear(hero, -1);

    private void Wear(EHero hero, int skinId)
    {
        user.HeroSaves[hero].SkinEquipped = skinId;
        user.Save();
        Messenger.Broadcast(EventKey.HeroSkinUpdated, skinId);
    }
}
