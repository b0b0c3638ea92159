using GuildProtocol;

namespace Game.Guilds;

/// <summary>A shape, pattern or symbol of a flag.</summary>
public sealed class GuildTextureFlagEntity
{
    /// <summary>Its position among the pictures of its type.</summary>
    public int Id { get; init; }

    public EGuildEditFlag Type { get; init; }

    /// <summary>A sprite of the sheet "Guild". A shape also has "PATH.rim", and a pattern exists only cut to each shape, as "PATH.SHAPE".</summary>
    public string Path { get; init; } = "";
}
