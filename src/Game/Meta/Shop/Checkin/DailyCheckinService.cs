using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Pays the reward of the current check-in day, once.</summary>
public sealed class DailyCheckinService(DailyCheckinTable table, DailyCheckinSave save) : Service
{
    public int CurrentDay => save.Day;

    public bool CanClaim => !save.IsClaim && !save.IsClaimX2;

    public bool IsClaimed(int day) => day < CurrentDay || (day == CurrentDay && !CanClaim);

    /// <summary>A day without a row has no rewards, but can be claimed.</summary>
    public IReadOnlyList<LootParams> RewardsOf(int day) => table.Get(day)?.Rewards ?? [];

    /// <summary>Null when today's reward has been claimed.</summary>
    public List<LootParams>? Claim() => Claim(isDoubled: false);

    /// <summary>The same for twice the reward, after an ad.</summary>
    public List<LootParams>? ClaimX2() => Claim(isDoubled: true);

    private List<LootParams>? Claim(bool isDoubled)
    {
        if (!CanClaim)
            return null;

        (save.IsClaim, save.IsClaimX2) = (!isDoubled, isDoubled);
        save.Save();
        List<LootParams> loot = Rewards.Grant(RewardsOf(CurrentDay), isDoubled ? 2 : 1);
        Messenger.Broadcast(EventKey.ClaimDailyCheckin, CurrentDay);
        return loot;
    }
}
