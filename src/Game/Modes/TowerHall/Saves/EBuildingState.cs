namespace Game.Modes;

public enum EBuildingState
{
    NotBuild = 0,
    Building = 1,
    Upgrading = 2,
    Built = 3,
}
