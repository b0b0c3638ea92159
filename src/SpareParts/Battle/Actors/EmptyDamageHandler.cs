using Game.Data;

namespace Game.Battle;

/// <summary>Reacts to hits like others, but loses neither armour nor health.</summary>
public sealed class EmptyDamageHandler : DamageHandler
{
    protected override bool AppliesDamage => false;
}
