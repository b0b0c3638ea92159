using Game.Data;

namespace Game.Meta;

/// <summary>The day of the check-in that is on offer. A day that is not claimed waits.</summary>
public sealed class DailyCheckinSave() : BaseDatasave("DailyCheckin")
{
    public int CurrentDay { get; set; }

    /// <summary>Today's reward was claimed doubled.</summary>
    public bool IsClaimX2 { get; set; }

    /// <summary>Today's reward was claimed plainly.</summary>
    public bool IsClaim { get; set; }

    public override void Fix()
    {
        if (CurrentDay is < 0 or >= DailyCheckinTable.Days)
            CurrentDay = 0;
    }

    public override void NextDay()
    {
        if (IsClaim || IsClaimX2)
            (CurrentDay, IsClaim, IsClaimX2) = ((CurrentDay + 1) % DailyCheckinTable.Days, false, false);
    }
}
