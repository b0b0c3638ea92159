namespace Game.Modes;

/// <summary>A rule that changes one battle. It gets its data, is entered, started, updated in every frame and exited, in this order.</summary>
public interface IGameChallenge
{
    ChallengeData? Data { get; }

    EChallenge Challenge { get; }

    void SetChallengeData(ChallengeData data);

    void EnterChallenge();

    Task StartBattle();

    void UpdateChallenge();

    /// <summary>Undoes everything that the challenge has changed.</summary>
    void ExitChallenge();
}
