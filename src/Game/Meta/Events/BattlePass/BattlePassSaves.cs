using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The current season of the battle pass. The level is not stored: it follows from the experience.</summary>
public sealed class BattlePassSaves() : BaseDatasave("BattlePass")
{
    public bool ActivePremium { get; set; }

    [JsonPropertyName("battleSave")]
    public List<BattlePassSave> BattleSave { get; set; } = [];

    public DateTime LastTimeActive { get; set; } = UtcClock.Now;

    public DateTime TimeEnd { get; set; } = UtcClock.Now.AddSeconds(Table.PremiumTime);

    /// <summary>Counted from 0.</summary>
    public int Season { get; set; }

    public long Exp { get; set; }

    /// <summary>The daily reward of the premium track is waiting.</summary>
    public bool CanClaimPremium { get; set; }

    /// <summary>A first level or a purchase has started the countdown.</summary>
    public bool IsRunning { get; set; }

    public bool IsEnd => UtcClock.Now > TimeEnd && Table.HasSeason;

    private static BattlePassTable Table => Host.Current.Get<BattlePassTable>();

    public override void Fix()
    {
        Exp = Math.Max(Exp, 0);
        ResetBattlePass();
    }

    public override void NextDay() => CanClaimPremium |= ActivePremium;

    /// <summary>The only place where a season ends.</summary>
    public void ResetBattlePass()
    {
        if (!IsEnd)
            return;

        (CanClaimPremium, ActivePremium, Exp, BattleSave) = (false, false, 0, []);
        Season++;
        StartClock();
        Messenger.Broadcast(EventKey.FinishBattlePass);
    }

    /// <summary>Starts the countdown of the season at its full length.</summary>
    public void ActiveBattlePass()
    {
        IsRunning = true;
        StartClock();
    }

    public bool IsClaimed(int level, EBattlePass track) =>
        GetBattlePass(level) is { } record && (track == EBattlePass.Premium ? record.PremiumClaimed : record.FreeClaimed);

    public void BuyBattlePass(BattlePassEntity row, EBattlePass track)
    {
        if (GetBattlePass(row.Level) is not { } record)
            BattleSave.Add(record = new BattlePassSave { Id = row.Id, Level = row.Level });

        record.FreeClaimed |= track == EBattlePass.Free;
        record.PremiumClaimed |= track == EBattlePass.Premium;
        Save();
    }

    private BattlePassSave? GetBattlePass(int level)
    {
        foreach (BattlePassSave record in BattleSave)
        {
            if (record.Level == level)
                return record;
        }

        return null;
    }

    private void StartClock()
    {
        LastTimeActive = UtcClock.Now;
        TimeEnd = LastTimeActive.AddSeconds(Table.PremiumTime);
        Save();
    }
}
