namespace Game.Data;

/// <summary>Holds the player's data while the game runs, and rebuilds it when tables or saves were replaced.</summary>
public sealed class PlayerContext : IPlayerContext
{
    /// <summary>Objects that were built from the old sections are stale after a reload.</summary>
    public PlayerContext() => Messenger.AddListener(EventKey.SaveReloaded, InitializePlayerData, permanent: true);

    /// <summary>Raised after the data was rebuilt; listeners must drop references to the old objects.</summary>
    public event Action? Initialized;

    public PlayerData PlayerData
    {
        get => field ??= Create();
        private set;
    }

    public void AddExp(long exp) => PlayerData.ExpHandler.Add(exp);

    public void InitializePlayerData()
    {
        PlayerData = Create();
        Listeners.Call(Initialized);
    }

    private PlayerData Create()
    {
        UserSave user = DataManager.Save.User;
        PlayerStat stats = PlayerStat.Default;
        ExpHandler exp = new(user.Experience, DataManager.Base.ExpRequire.Rows);
        return new PlayerData(stats, user.HeroCurrent, EquipmentInventory.Instance.EquipSaved(stats), exp);
    }
}
