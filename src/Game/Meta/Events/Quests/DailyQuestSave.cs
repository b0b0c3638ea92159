using Game.Data;

namespace Game.Meta;

/// <summary>Today's state of one quest.</summary>
public sealed class DailyQuestSave
{
    public int Id { get; set; }

    public EMissionDaily Mission { get; set; }

    /// <summary>Keeps counting beyond the target.</summary>
    public int Progress { get; set; }

    public bool Received { get; set; }
}
