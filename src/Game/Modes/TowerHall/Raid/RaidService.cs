using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>Counts the day's raids. One raid can be booked at a time; it is refunded if its battle does not start.</summary>
public sealed class RaidService(TowerHallMapSave map, LevelStarter levels) : Service
{
    /// <summary>Free raids come first. A count above today's maximum is not trusted.</summary>
    public ERaidTicket NextTicket =>
        map.PlayFreeLeft >= 1 && map.PlayFreeLeft <= map.MaxFreePlay ? ERaidTicket.Free
        : map.PlayAdLeft >= 1 && map.PlayAdLeft <= map.MaxAdPlay ? ERaidTicket.Ad
        : ERaidTicket.None;

    public bool CanBook => map.BookedRaid == ERaidTicket.None && NextTicket != ERaidTicket.None && map.CanAttack && !levels.IsBusy;

    /// <summary>Spends one raid, which <see cref="Launch"/> then starts or <see cref="Cancel"/> gives back.</summary>
    /// <param name="ticket">An ad ticket once the ad has been watched.</param>
    public bool Book(ERaidTicket ticket)
    {
        if (!CanBook || (ticket == ERaidTicket.Free && NextTicket != ticket) || (ticket == ERaidTicket.Ad && map.PlayAdLeft < 1))
            return false;

        map.BookedRaid = ticket;
        Count(ticket, -1);
        return true;
    }

    /// <summary>A search does not outlive the game.</summary>
    public override void OnStart()
    {
        Cancel();
        Listen(EventKey.SaveReloaded, Cancel);
    }

    public void Launch()
    {
        ERaidTicket ticket = map.BookedRaid;
        if (ticket == ERaidTicket.None || !levels.CanStart(GameMode.TowerHall))
        {
            Cancel();
            return;
        }

        map.BookedRaid = ERaidTicket.None;
        map.Save();
        levels.StartLevel(GameMode.TowerHall, 0, failed: () => Count(ticket, 1));
    }

    public void Cancel()
    {
        if (map.BookedRaid == ERaidTicket.None)
            return;

        ERaidTicket ticket = map.BookedRaid;
        map.BookedRaid = ERaidTicket.None;
        Count(ticket, 1);
    }

    /// <summary>Limited to the daily maximum, because a new day may have refilled the raids before a refund.</summary>
    private void Count(ERaidTicket ticket, int change)
    {
        if (ticket == ERaidTicket.Free)
            map.PlayFreeLeft = Math.Min(map.PlayFreeLeft + change, map.MaxFreePlay);
        else if (ticket == ERaidTicket.Ad)
            map.PlayAdLeft = Math.Min(map.PlayAdLeft + change, map.MaxAdPlay);
        map.Save();
    }
}
