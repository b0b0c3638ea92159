using System.Text.Json.Serialization;

namespace Game.Meta;

/// <summary>The claims and the time limit of one tier.</summary>
public sealed class PiggyBankSave
{
    public int Id { get; set; }

    public Dictionary<EPiggyBank, bool> Claimed { get; set; } = Enum.GetValues<EPiggyBank>().ToDictionary(static kind => kind, static _ => false);

    public DateTime TimeEnd { get; set; }

    [JsonIgnore]
    public bool IsClaimFull => IsClaim(EPiggyBank.FREE) && IsClaim(EPiggyBank.AD) && IsClaim(EPiggyBank.PURCHASE);

    [JsonIgnore]
    public bool IsEnd => UtcClock.Now >= TimeEnd;

    public bool IsClaim(EPiggyBank kind) => Claimed.GetValueOrDefault(kind);
}
