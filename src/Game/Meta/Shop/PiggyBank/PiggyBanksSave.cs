using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

public sealed class PiggyBanksSave() : BaseDatasave("PiggyBanks")
{
    /// <summary>The tiers that have been reached.</summary>
    public Dictionary<int, PiggyBankSave> Saves { get; set; } = [];

    public int PiggyCurrent { get; set; }

    /// <summary>Null until the first tier has started.</summary>
    [JsonIgnore]
    public PiggyBankSave? Current => Saves.GetValueOrDefault(PiggyCurrent);

    /// <summary>Makes a tier the current one, with all claims open and its full time.</summary>
    public void Activate(PiggyBankEntity tier)
    {
        PiggyCurrent = tier.Id;
        Saves[tier.Id] = new PiggyBankSave { Id = tier.Id, TimeEnd = UtcClock.Now + tier.TimeReset };
        Save();
    }
}
