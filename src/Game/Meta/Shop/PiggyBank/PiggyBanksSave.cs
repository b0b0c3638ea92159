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
    public void Activate(int tier, TimeSpan time)
    {
        PiggyCurrent = tier;
        Saves[tier] = new PiggyBankSave { Id = tier, TimeEnd = UtcClock.Now + time };
        Save();
    }
}
