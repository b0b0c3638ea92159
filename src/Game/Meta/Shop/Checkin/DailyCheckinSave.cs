using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The day of the check-in that is on offer. A day that is not claimed waits.</summary>
public sealed class DailyCheckinSave() : BaseDatasave("DailyCheckin")
{
    /// <summary>Counted from 0. A later version may have more days, so ask for <see cref="Day"/>.</summary>
    public int CurrentDay { get; set; }

    /// <summary>Today's reward was claimed doubled.</summary>
    public bool IsClaimX2 { get; set; }

    /// <summary>Today's reward was claimed plainly.</summary>
    public bool IsClaim { get; set; }

    /// <summary>The row of the day.</summary>
    [JsonIgnore]
    public int Day => CurrentDay % DailyCheckinTable.Days;

    public override void Fix() => CurrentDay = Math.Max(CurrentDay, 0);

    public override void NextDay()
    {
        if (IsClaim || IsClaimX2)
            (CurrentDay, IsClaim, IsClaimX2) = (CurrentDay == DailyCheckinTable.Days - 1 ? 0 : CurrentDay + 1, false, false);
    }
}
