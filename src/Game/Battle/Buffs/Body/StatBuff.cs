using Game.Data;

namespace Game.Battle;

/// <summary>Adds the modifier of its level to one stat of the owner.</summary>
public abstract class StatBuff(StatKey key) : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [key];

    public override void Play() => AddToOwner(key);
}

/// <summary>Raises the run speed.</summary>
public sealed class SpeedUpBuff() : StatBuff(StatKey.SpeedMove);

/// <summary>Raises the damage.</summary>
public sealed class IncreaseDamageBuff() : StatBuff(StatKey.Dmg);

/// <summary>Raises the chance of critical hits.</summary>
public sealed class CritUpBuff() : StatBuff(StatKey.CritRate);
