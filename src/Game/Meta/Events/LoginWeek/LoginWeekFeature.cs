/*
 * Registers the login week's tables, save and service, then ties them to purchases and the home
 * screen in Connect. The bundles are hooked up before the table of days is checked, so an
 * incomplete week leaves out the button but not the granting of what was paid for. The button
 * opens the panel of the seven days.
 */
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A reward for each of seven days on which the player comes, week after week, with bundles and a daily gift.</summary>
public sealed class LoginWeekFeature : Feature
{
    private const int ButtonOrder = 30;

    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<SevenDaysLoginTable>();
        tables.Add<SevenDaysLoginBundleTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<SevenDaysLoginSaves>();

    public override void AddServices(Architecture services) => services.Register<SevenDaysLoginService>();

    public override void Connect(Host host)
    {
        SevenDaysLoginService login = host.Get<SevenDaysLoginService>();
        // Both lambdas ask the service when they run, not now. A last pack that a new week has
        // cleared therefore counts as unbought again without a new registration.
        foreach (SevenDaysLoginBundleEntity bundle in host.Get<SevenDaysLoginBundleTable>().Bundles)
            host.Get<PurchaseGrants>().Add(bundle.ProductId, _ => !login.IsBought(bundle), _ => login.Grant(bundle));

        if (!host.Get<SevenDaysLoginTable>().IsComplete)
        {
            Logger.LogWarning("The login week is left out: a week of its table lacks a day.");
            return;
        }

        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, () => new UIButtonFeature(EFeature.SevenDaysLogin, new UITileButton())
        {
            IsShowOverride = false,
            Components = [new LevelUnlockable("[SevenDaysLogin]Level_Unlock", 1), new SevenDaysLoginBundleNotifyCondition(login)],
            News = new SevenDaysLoginNotifyCondition(login),
            Open = static _ => Task.FromResult(PanelManager.Open<UISevenDaysLoginPanel>()),
        });
    }
}
