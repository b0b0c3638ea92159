namespace Game.Guilds;

/// <summary>Whose hero fights in a guild event.</summary>
public enum PlayType
{
    Mine = 0,
    Friend = 1,
}
