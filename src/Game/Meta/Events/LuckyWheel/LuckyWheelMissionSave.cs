namespace Game.Meta;

/// <summary>How far one mission has come in this season.</summary>
public sealed class LuckyWheelMissionSave
{
    public ELuckyWheelMission Type { get; set; }

    public long Progress { get; set; }

    /// <summary>The number of stages that were claimed.</summary>
    public int Received { get; set; }
}
