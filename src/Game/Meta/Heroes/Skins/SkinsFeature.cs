/*
 * Registers the skin saves and service, then links each store-sold skin to its purchase.
 */
using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>Owning, buying and wearing hero skins.</summary>
public sealed class SkinsFeature : Feature
{
    public override void AddSaves(DatasaveManager saves) => saves.Add<HeroSkinSaves>();

    public override void AddServices(Architecture services) => services.Register<HeroSkinService>();

    public override void Connect(Host host)
    {
        HeroSkinService skins = host.Get<HeroSkinService>();
        foreach (HeroSkinEntity skin in host.Get<HeroSkinTable>().Rows.Where(static skin => skin.IsIAP))
        {
            // An owned skin cannot be bought again. The grant unlocks the skin directly and so
            // returns an empty list.
            host.Get<PurchaseGrants>().Add(skin.ProductId, canBuy: _ => !skins.IsUnlocked(skin), grant: _ =>
            {
                skins.Unlock(skin);
                return [];
            });
        }
    }
}
