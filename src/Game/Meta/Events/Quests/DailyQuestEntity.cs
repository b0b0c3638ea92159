using Game.Data;

namespace Game.Meta;

/// <summary>One daily quest.</summary>
public sealed class DailyQuestEntity
{
    public int Id { get; init; }

    public EMissionDaily Type { get; init; }

    public EMissionClaim Claim { get; init; }

    [Within(1)]
    public int Target { get; init; }

    /// <summary>The medals that it adds to the day's total. They never reach the wallet.</summary>
    [Within(1)]
    public int Score { get; init; }
}
