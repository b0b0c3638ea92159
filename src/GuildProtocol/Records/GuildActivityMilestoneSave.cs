using System.Diagnostics.CodeAnalysis;

namespace GuildProtocol;

/// <summary>A member's progress towards the weekly milestones.</summary>
public sealed class GuildActivityMilestoneSave
{
    [AllowNull]
    public Dictionary<EGuildMilestone, int> Tracker { get; set => field = value ?? []; } = [];

    /// <summary>The ids of the claimed milestones.</summary>
    [AllowNull]
    public List<int> Claimed { get; set => field = value ?? []; } = [];

    public void IncreaseTracker(EGuildMilestone kind, int progress) => Tracker[kind] = checked(GetValueTracker(kind) + progress);

    public int GetValueTracker(EGuildMilestone kind) => Tracker.GetValueOrDefault(kind);

    public bool CanClaim(int milestoneId, EGuildMilestone kind, int target) => GetValueTracker(kind) >= target && !Claimed.Contains(milestoneId);
}
