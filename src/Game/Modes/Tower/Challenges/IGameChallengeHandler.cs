namespace Game.Modes;

/// <summary>Holds one challenge of each kind, of which at most one is current.</summary>
public interface IGameChallengeHandler
{
    /// <summary>The data of the current challenge; null without one.</summary>
    ChallengeData? Data { get; }

    /// <summary>A second challenge of the same kind is ignored.</summary>
    void AddGameChallenge(EChallenge kind, IGameChallenge challenge);

    /// <summary>Gives the data to the challenge of its kind. Call it before <see cref="SetMode"/>, because entering reads the data.</summary>
    void SetData(ChallengeData data);

    /// <summary>Exits the current challenge and enters that of the kind, unless it is current already.</summary>
    void SetMode(EChallenge kind);

    /// <summary>The same for the challenge of a class.</summary>
    void SetMode<T>() where T : IGameChallenge;

    Task StartBattle();

    void OnUpdate();

    void ExitCurrentMode();
}
