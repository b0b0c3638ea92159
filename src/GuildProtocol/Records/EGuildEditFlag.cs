namespace GuildProtocol;

/// <summary>The parts of a flag.</summary>
public enum EGuildEditFlag
{
    Shape = 0,
    Symbol = 1,
    Texture = 2,
    Color = 3,
}
