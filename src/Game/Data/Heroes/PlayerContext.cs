using Game.Core;

namespace Game.Data;

/// <summary>Holds the player's data while the game runs, and rebuilds it when tables or saves were replaced.</summary>
public sealed class PlayerContext : IPlayerContext
{
    /// <summary>Objects that were built from the old sections are stale after a reload.</summary>
    public PlayerContext() => Messenger.AddListener(EventKey.SaveReloaded, InitializePlayerData, permanent: true);

    /// <summary>Raised after the data was rebuilt; listeners must drop references to the old objects.</summary>
    public event Action? Initialized;

    /// <summary>The account level before and the new one. Listen here, as the data's own events end when it is rebuilt.</summary>
    public event Action<int, int>? LevelChanged;

    public PlayerData PlayerData
    {
        get => field ??= Create();
        private set;
    }

    /// <summary>A stat of the current hero; 0 if it has none of this kind.</summary>
    public float GetStatValue(StatKey key) => PlayerData.Stats.GetValue(key);

    public void AddExp(long exp) => PlayerData.ExpHandler.Add(exp);

    public void InitializePlayerData()
    {
        PlayerData = Create();
        Listeners.Call(Initialized);
    }

    /// <summary>Puts the current hero's stats into the player's stats again.</summary>
    public void ReInitPlayData() => PlayerData.Init(PlayerData.HeroCurrent);

    private PlayerData Create()
    {
        UserSave user = DataManager.Save.User;
        PlayerStat stats = PlayerStat.Default;
        ExpHandler exp = new(user.Experience, DataManager.Base.ExpRequire.Rows);
        exp.OnLevelChanged += (before, now) => Listeners.Call(LevelChanged, before, now);
        return new PlayerData(stats, user.HeroCurrent, EquipmentInventory.Instance.EquipSaved(stats), exp);
    }
}
