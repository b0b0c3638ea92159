using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>
/// Starts the plays of the resource dungeons. Each play is checked, counted and started in one call, and refunded if its
/// battle cannot be built.
/// </summary>
public sealed class DungeonEventService(DungeonEventSaves progress, DungeonEventSessionSave session, DatabaseManager tables, ResourcesSave wallet, LevelStarter levels) : Service
{
    /// <summary>The events whose tables are complete, in the order of the configuration.</summary>
    public IEnumerable<EDungeonEvent> Events => tables.DungeonEventConfig.Dictionary.Keys.Where(IsPlayable);

    /// <summary>Whether some event has a free play, and the player the energy that it asks for.</summary>
    public bool HasFreePlay
    {
        get
        {
            foreach ((EDungeonEvent type, DungeonEventSave save) in progress.Saves)
            {
                if (save.FreeLeftDay > 0 && IsPlayable(type) && wallet.HasResource(EResource.Energy, tables.DungeonEventConfig.Require(type)[0].Energy))
                    return true;
            }

            return false;
        }
    }

    public static string AdPlaceOf(EDungeonEvent type) => BattleSession.NameOf(GameMode.DungeonEvent, type);

    public DungeonEventSave SaveOf(EDungeonEvent type) => progress.Saves[type];

    public bool PlayFree(EDungeonEvent type) => CanStart(type) && SaveOf(type).FreeLeftDay > 0 && JoinDungeonEvent(type, free: 1, ads: 0);

    /// <summary>To be called when the ad has been watched.</summary>
    public bool PlayByAd(EDungeonEvent type) => CanStart(type) && SaveOf(type).AdLeftDay > 0 && JoinDungeonEvent(type, free: 0, ads: 1);

    /// <summary>Buys a play for the row's energy, also when no free play is left. No screen offers it while that price is 0.</summary>
    public bool PlayByEnergy(EDungeonEvent type)
    {
        if (!CanStart(type))
            return false;

        ResourceData price = new(EResource.Energy, SaveOf(type).Config!.Energy);
        return wallet.TryPay(price) && JoinDungeonEvent(type, free: 1, ads: 0, price);
    }

    /// <summary>Starts a play without spending anything; for developers.</summary>
    public bool PlayTest(EDungeonEvent type) => CanStart(type) && JoinDungeonEvent(type, free: 0, ads: 0);

    private static EventKey PlayEventOf(EDungeonEvent type) => type switch
    {
        EDungeonEvent.Gold => EventKey.Action_PlayDungeonGold,
        EDungeonEvent.Scroll => EventKey.Action_PlayDungeonScroll,
        _ => EventKey.Action_PlayDungeonStone,
    };

    private bool IsPlayable(EDungeonEvent type) => tables.DungeonEventConfig.FindProblem(type, tables) == null;

    private bool CanStart(EDungeonEvent type) => levels.CanStart(GameMode.DungeonEvent) && IsPlayable(type) && SaveOf(type).Config != null;

    private bool JoinDungeonEvent(EDungeonEvent type, int free, int ads, params ResourceData[] price)
    {
        DungeonEventSave save = SaveOf(type);
        save.FreeLeftDay -= free;
        save.AdLeftDay -= ads;
        save.Save();

        session.Clear();
        levels.StartLevel(GameMode.DungeonEvent, save.NextDungeon, type, failed: () => GiveBack(type, free, ads, price));
        Messenger.Broadcast(PlayEventOf(type));
        return true;
    }

    /// <summary>A new day may have refilled the plays before the refund.</summary>
    private void GiveBack(EDungeonEvent type, int free, int ads, ResourceData[] price)
    {
        DungeonEventSave save = SaveOf(type);
        save.FreeLeftDay = Math.Min(save.FreeLeftDay + free, save.Config?.FreePlay ?? 0);
        save.AdLeftDay = Math.Min(save.AdLeftDay + ads, save.Config?.MaxAdInDay ?? 0);
        save.Save();
        Rewards.Refund(price);
    }
}
