using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>A service whose progress adds modifiers to every hero, all under one source.</summary>
public abstract class HeroLayerService(string source, PlayerContext player) : Service, IHeroLayer
{
    public string Source => source;

    /// <summary>What the saved progress adds. The modifiers are new objects, because each belongs to one stat.</summary>
    public abstract IEnumerable<AttributeStatModifier> GetModifiers();

    public void Apply(IStatGroup stats)
    {
        stats.RemoveModifiersFromSource(source);
        HeroLayers.AddAll(stats, GetModifiers(), source);
    }

    public override void OnInit() => DataManager.Features.HeroLayers.Add(this);

    /// <summary>The player's data may have been built before this layer was registered.</summary>
    public override void OnStart() => ApplyToPlayer();

    protected void ApplyToPlayer() => player.PlayerData.RefreshStatHeroes();

    /// <summary>For a saved entry without a row. It stays in the file, since a later version may know it again.</summary>
    protected void WarnUnknown(object entry) => Logger.LogWarningOnce($"[{source}] the saved entry {entry} is not in the table and is skipped");
}
