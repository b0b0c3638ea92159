namespace Game.Modes;

/// <summary>What a building has to tell the player. Of several, the last one is shown.</summary>
public enum EBuildingSign
{
    None,
    RoomForDefenders,
    OutputReady,

    /// <summary>Further output would be lost.</summary>
    Full,
}
