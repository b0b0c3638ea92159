using Game.Data;

namespace Game.Battle;

/// <summary>A lasting effect on an actor: a card or a hero's passive.</summary>
public interface IBuff
{
    EBuff BuffKey { get; }

    /// <summary>The current level and its stat modifiers.</summary>
    BuffAtrData BuffData { get; }

    /// <summary>The actor that owns the buff.</summary>
    ActorBase Caster { get; }

    bool IsPause { get; set; }

    /// <summary>Binds the buff to its owner and its table row. A second call is ignored.</summary>
    void Initialize(ActorBase caster, BuffEntity entity, int stageStart);

    /// <summary>Removes the buff's stat modifiers from the owner.</summary>
    void BeforePlay();

    /// <summary>Applies the current level. Runs after the first cast and after every level-up.</summary>
    void Play();

    /// <summary>Runs in every fixed step of the owner, with scaled seconds.</summary>
    void OnUpdate(float dt);

    /// <summary>Ends the buff and takes back what it gave.</summary>
    void Exit();
}
