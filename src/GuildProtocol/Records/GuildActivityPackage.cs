using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>A member's points and claims. Everything but the honour is emptied each week.</summary>
public sealed class GuildActivityPackage
{
    public GuildActivityPackage()
    {
    }

    public GuildActivityPackage(string memberId) => MemberId = memberId;

    [JsonPropertyName("memberId")]
    public string? MemberId { get; set; }

    public int GuildPoint { get; set; }

    public int GuildHonorPoint { get; set; }

    [AllowNull]
    [JsonPropertyName("guildCrateClaimed")]
    public List<int> GuildCrateClaimed { get; set => field = value ?? []; } = [];

    [AllowNull]
    public GuildActivityMilestoneSave Milestone { get; set => field = value ?? new(); } = new();

    public void ClaimCrate(int crateId) => GuildCrateClaimed.Add(crateId);

    public bool IsClaimedCrate(int crateId) => GuildCrateClaimed.Contains(crateId);

    public void ClaimMilestone(int milestoneId) => Milestone.Claimed.Add(milestoneId);

    public bool IsClaimedMilestone(int milestoneId) => Milestone.Claimed.Contains(milestoneId);
}
