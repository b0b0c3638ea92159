/*
 * Lets other code start, find, tick and remove an actor's buffs, either by their EBuff value or as
 * an IBuff object. NullBuffHandler takes the same calls without keeping anything, so a buff cast
 * on it is not found afterwards.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>A buff that runs on an actor.</summary>
public interface IBuff;

/// <summary>The cards and hero passives that an actor carries.</summary>
public interface IBuffHandler
{
    void Initialize(ActorBase caster);

    /// <summary>
    /// The result can be null, as it is from NullBuffHandler, so callers have to check it.
    /// </summary>
    IBuff? GetBuff(EBuff buff);

    void Cast(EBuff buff, bool save);

    void CastOnSave(EBuff buff, bool use);

    void Cast(IBuff buff);

    bool HasBuff(EBuff buff);

    void Ticks();

    void Remove(EBuff buff);
}

public sealed class NullBuffHandler : IBuffHandler
{
    public void Initialize(ActorBase caster)
    {
    }

    public IBuff? GetBuff(EBuff buff) => null;

    public void Cast(EBuff buff, bool save)
    {
    }

    public void CastOnSave(EBuff buff, bool use)
    {
    }

    public void Cast(IBuff buff)
    {
    }

    public bool HasBuff(EBuff buff) => false;

    public void Ticks()
    {
    }

    public void Remove(EBuff buff)
    {
    }
}
