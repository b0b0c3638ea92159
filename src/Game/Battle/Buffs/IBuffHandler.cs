using Game.Data;

namespace Game.Battle;

/// <summary>The cards and hero passives of an actor.</summary>
public interface IBuffHandler
{
    void Initialize(ActorBase caster);

    IBuff? GetBuff(EBuff buff);

    /// <summary>Creates the buff or raises its level, then plays it.</summary>
    /// <param name="save">Records the cast in the run as a pick of the player.</param>
    void Cast(EBuff buff, bool save);

    /// <summary>Creates the buff or raises its level without recording it.</summary>
    /// <param name="use">Also plays it.</param>
    void CastOnSave(EBuff buff, bool use);

    /// <summary>Adopts and plays a buff that the caller has built.</summary>
    void Cast(IBuff buff);

    /// <summary>
    /// Replaces the actor's cards with those of a run, without recording them again. Call it when a run is resumed and after
    /// the actor got another gun or new stats.
    /// </summary>
    void Restore(DungeonBuffData cards);

    bool HasBuff(EBuff buff);

    void Ticks();

    /// <summary>Ends a buff and removes it from the run.</summary>
    /// <exception cref="KeyNotFoundException">The actor does not have it.</exception>
    void Remove(EBuff buff);
}
