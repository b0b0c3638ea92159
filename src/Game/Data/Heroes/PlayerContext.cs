namespace Game.Data;

/// <summary>Keeps the player's data as long as the game runs, and builds them anew when tables or saves were replaced.</summary>
public sealed class PlayerContext : IPlayerContext
{
    /// <summary>What was built from sections that are filled anew belongs to nobody any more.</summary>
    public PlayerContext() => Messenger.AddListener(EventKey.SaveReloaded, Initialize, permanent: true);

    /// <summary>Anew: whoever keeps something of the old ones asks again.</summary>
    public event Action? Initialized;

    public PlayerData Data
    {
        get => field ??= Create();
        private set;
    }

    public void AddExp(long exp) => Data.ExpHandler.Add(exp);

    public void Initialize()
    {
        Data = Create();
        Listeners.Call(Initialized);
    }

    private PlayerData Create()
    {
        UserSave user = DataManager.Save.User;
        PlayerStat stats = PlayerStat.Default;
        ExpHandler exp = new(user.Experience, DataManager.Base.ExpRequire.Rows);
        return new PlayerData(stats, user.HeroCurrent, EquipmentInventory.Instance.Dress(stats), exp);
    }
}
