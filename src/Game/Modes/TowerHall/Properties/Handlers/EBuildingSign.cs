namespace Game.Modes;

/// <summary>The signs on a building's plate, in ascending priority.</summary>
public enum EBuildingSign
{
    None,
    RoomForDefenders,
    OutputReady,

    /// <summary>Further output would be lost.</summary>
    Full,
}
