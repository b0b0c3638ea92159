using Game.Data;

namespace Game.Battle;

/// <summary>The health of crates and the like, which have no armour.</summary>
public sealed class ObjectHealthHandler(int health) : HealthHandler(health, 0);
