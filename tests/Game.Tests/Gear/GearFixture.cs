using Game.App;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Tests.Gear;

/// <summary>A player with a screen, on a host that fails at the first error.</summary>
internal sealed class GearFixture : IDisposable
{
    public GearFixture()
    {
        Scenes.Current.Add(PanelManager.CreateCanvas());
        Host.Frame();
    }

    public Host Host { get; } = Startup.Start();

    public LoadoutService Loadout => Host.Get<LoadoutService>();

    public BlacksmithService Blacksmith => Host.Get<BlacksmithService>();

    public MergeService Merge => Host.Get<MergeService>();

    public EquippableItem Gun => Loadout.Worn.GetEquipment(EEquipment.MainWeapon)!;

    public float Damage => Host.Get<PlayerContext>().PlayerData.Stats.GetValue(StatKey.Dmg);

    public static Panel? Top => PanelManager.Instance!.Top;

    public static double Owned(EResource resource) => DataManager.Save.Resources.GetResource(resource);

    public static void Give(string loots) => Rewards.Grant(loots.Split('|').Select(text => new LootParams($"Resource;{text}")));

    public EquippableItem Add(string id, ERarity rarity = ERarity.Common, int level = 0) =>
        Loadout.Inventory.Find(DataManager.Save.Inventory.AddEquipment(id, rarity, level).IdSave)!;

    public T Open<T>(Action<T>? show = null) where T : Panel
    {
        T panel = PanelManager.Open(show);
        Host.Run(0.8);
        return panel;
    }

    /// <summary>Clicks the button of that name which a pointer could reach, and lets the screens settle.</summary>
    public void Press(string name)
    {
        Top!.FindAllBelow<Button>()
            .First(button => button.Name == name && button is { IsSeen: true, IsUsable: true } && Screens.Current.FindTouched(button.ToScreen(button.Area.Centre)) == button)
            .Click();
        Host.Run(0.8);
    }

    public void Press(Key key)
    {
        Host.Input.Press(key);
        Host.Frame();
        Host.Input.Release(key);
        Host.Run(0.06);
    }

    public void Dispose() => Host.Dispose();
}
