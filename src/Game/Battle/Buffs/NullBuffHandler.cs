using Game.Data;

namespace Game.Battle;

/// <summary>The handler of actors that cannot have buffs.</summary>
public sealed class NullBuffHandler : IBuffHandler
{
    public void Initialize(ActorBase caster) { }

    public IBuff? GetBuff(EBuff buff) => null;

    public void Cast(EBuff buff, bool save) { }

    public void CastOnSave(EBuff buff, bool use) { }

    public void Cast(IBuff buff) { }

    public void Restore(DungeonBuffData cards) { }

    public bool HasBuff(EBuff buff) => false;

    public void Ticks() { }

    public void Remove(EBuff buff) { }
}
