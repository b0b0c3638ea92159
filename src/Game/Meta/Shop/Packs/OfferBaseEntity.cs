using Game.Data;

namespace Game.Meta;

/// <summary>A pack of gems or gold.</summary>
public abstract class OfferBaseEntity
{
    public int Id { get; init; }

    [Within(1)]
    public int Value { get; init; }

    /// <summary>What the first purchase pays on top.</summary>
    [Column("FirstTime")]
    public int ValueFirstTime { get; init; }

    public abstract EResource Resource { get; }

    public abstract string Picture { get; }

    public ResourceData GetValue() => new(Resource, Value);

    public ResourceData GetValueFirstTime() => new(Resource, Value + ValueFirstTime);
}
