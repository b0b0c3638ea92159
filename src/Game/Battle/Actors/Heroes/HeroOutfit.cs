using Game.Data;

namespace Game.Battle;

/// <summary>The data from which a hero in a battle was built.</summary>
/// <param name="Model">The hero, level and stars.</param>
/// <param name="Worn">The items as they are now, a borrowed gun included.</param>
public sealed record HeroOutfit(HeroGameplayDataModel Model, IEquipmentHandler Worn);
