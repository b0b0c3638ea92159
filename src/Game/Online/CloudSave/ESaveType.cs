namespace Game.Online;

/// <summary>The two sides of a conflict.</summary>
public enum ESaveType
{
    Local,
    Cloud,
}
