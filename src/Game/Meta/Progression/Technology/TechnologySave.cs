/*
 * Holds the technology levels and one research slot, whose end is stored as a moment, so no
 * countdown has to be kept up to date.
 */
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The technology tree and its one running research.</summary>
public sealed class TechnologySave() : BaseDatasave("Technology")
{
    public TechnologySkillTreeSave Tree { get; set; } = new();

    /// <summary>The node whose research was started last.</summary>
    public int LastSkillUpgrade { get; set; }

    public DateTime TimeUpgradeDone { get; set; }

    public bool IsUpgrading { get; set; }

    public int AdLeftReduceTimeResearch { get; set; } = ConstantValue.AdLeftReduceTimeResearch;

    public void Upgrade(int id, TimeSpan duration)
    {
        (LastSkillUpgrade, TimeUpgradeDone, IsUpgrading) = (id, UtcClock.Now + duration, true);
        Save();
    }

    public void DoneUpgrade()
    {
        // The node id and the end time stay as they were; the flag alone tells whether a research
        // is running.
        IsUpgrading = false;
        Save();
    }

    public override void NextDay() => AdLeftReduceTimeResearch = ConstantValue.AdLeftReduceTimeResearch;
}
