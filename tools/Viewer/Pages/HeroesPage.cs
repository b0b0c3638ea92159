/*
 * Opens one of the hero, skin or gun trial screens over a save that has been filled to give it
 * content. Build starts the services, calls FillSave, adds the backdrop and the canvas, and only
 * then lets the chosen entry of Screens run through a delay of 0. The order matters, because the
 * entries read heroes and offers that FillSave puts there and open panels that need the canvas.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>The hero, skin, trial and gun offer screens of a player who is a few days into the game.</summary>
internal sealed class HeroesPage : Page
{
    /// <summary>
    /// Each entry counts on what FillSave has done: "Skins" shows the hero who was unlocked and
    /// dressed there, and "Offer" takes the first saved offer, which fails if there is none.
    /// </summary>
    private static readonly Dictionary<string, Action> Screens = new()
    {
        ["Roster"] = static () => PanelManager.Open<UIHeroUpgradePanel>(),
        ["Locked"] = static () => PanelManager.Open<UIHeroUpgradePanel>(static panel => panel.Show(EHero.PoisonHero)),
        ["New"] = static () => PanelManager.Open<UIChestRewardClaimHeroPanel>(static panel => panel.Show(EHero.PoisonHero)),
        ["Skins"] = static () => PanelManager.Open<UIHeroSkinPanel>(static panel => panel.Show(DataManager.Save.User.HeroSaves[EHero.FrozenHero])),
        ["TryHero"] = static () => PanelManager.Create<UITryHeroPanel>().SetUp(EHero.AngelHero),
        ["Collection"] = static () => PanelManager.Open<UITryHeroCollectionsPanel>(),
        ["TryGun"] = static () => PanelManager.Create<UIGunTrialPanel>().SetUp(Gun("RifleGun"), Gun("RailGun")),
        ["Offers"] = static () => PanelManager.Open<UIHotSaleGunTrialPanel>(),
        ["Offer"] = static () => PanelManager.Open<UIHotSaleGunTrialDetailPanel>(static panel => panel.Show(Host.Current.Get<HotSaleGunTrialSaves>().Saves[0])),
    };

    public override string Address => "Heroes/Roster";

    public override string Shows => $"a hero screen: {string.Join(", ", Screens.Keys)}";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        FillSave(host);
        root.Add(Backdrop.Create(world: 1));
        root.Add(PanelManager.CreateCanvas());
        // Picks the entry now but runs it later. A word that isn't a key opens the roster.
        root.Delay(0, Screens.GetValueOrDefault(words[0], Screens["Roster"]));
    }

    private static EquipmentEntity Gun(string id) => DataManager.Base.Equipment.GetEntity(id);

    private static void FillSave(Host host)
    {
        DatasaveManager saves = DataManager.Save;
        Rewards.Grant(
        [
            LootParams.Of(EResource.Gold, 48_200),
            LootParams.Of(EResource.Gem, 1_350),
            LootParams.Of(EResource.BaseStone, 120),
            LootParams.Of(EResource.NormalHero, 64),
            LootParams.Of(EResource.PoisonHero, 28),
        ]);
        (saves.User.HeroSaves[EHero.NormalHero].Level, saves.User.HeroSaves[EHero.NormalHero].Star) = (38, 2);
        saves.User.UnlockHero(EHero.FrozenHero);
        // Gives this trial hero a time five hours ahead, so a wait is still running when the trial
        // screens open.
        saves.TryHero.Saves[EHero.NinjaHero].SetNextTimeUnlock(UtcClock.Now.AddHours(5));
        saves.TryHero.MoveOn();
        // Comes after the changes to the heroes, so that the player's data is switched with those
        // already in the save.
        host.Get<PlayerContext>().PlayerData.SwitchToSavedHero();

        HeroSkinService skins = host.Get<HeroSkinService>();
        HeroSkinEntity dragon = DataManager.Base.HeroSkin.Require(7);
        // Unlocked before it is equipped, on the hero who was himself unlocked above.
        skins.Unlock(dragon);
        skins.Equip(EHero.FrozenHero, dragon);

        HotSaleGunTrialSaves offers = host.Get<HotSaleGunTrialSaves>();
        // The offers are kept by the guns' numbers, not by their text ids. Two rarities are used
        // so that the list shows both.
        offers.Activate(Gun("ElectricBallista").IdNum, ERarity.Epic);
        offers.Activate(Gun("Kunai").IdNum, ERarity.Epic);
        offers.Activate(Gun("FireGun").IdNum, ERarity.Legendary);
    }
}
