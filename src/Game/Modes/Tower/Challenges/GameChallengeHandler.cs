/*
 * Keeps one challenge per kind and passes the battle's steps on to the current one. SetData fills
 * a challenge, SetMode enters it, and StartBattle then lets OnUpdate through.
 */
namespace Game.Modes;

/// <inheritdoc/>
public sealed class GameChallengeHandler : IGameChallengeHandler
{
    private readonly Dictionary<EChallenge, IGameChallenge> challenges = [];
    private IGameChallenge? currentChallenge;
    private bool isStartedChallenge;

    public ChallengeData? Data => currentChallenge?.Data;

    public void AddGameChallenge(EChallenge kind, IGameChallenge challenge) => challenges.TryAdd(kind, challenge);

    /// <summary>
    /// Throws KeyNotFoundException if no challenge of that kind was added.
    /// </summary>
    public void SetData(ChallengeData data) => challenges[data.Challenge].SetChallengeData(data);

    public void SetMode(EChallenge kind) => Enter(challenges[kind]);

    public void SetMode<T>() where T : IGameChallenge => Enter(challenges.Values.OfType<T>().First());

    public async Task StartBattle()
    {
        if (currentChallenge != null)
            await currentChallenge.StartBattle();
        // Set after the wait, so no update reaches the challenge before its start has finished.
        isStartedChallenge = true;
    }

    public void OnUpdate()
    {
        if (isStartedChallenge)
            currentChallenge?.UpdateChallenge();
    }

    public void ExitCurrentMode()
    {
        IGameChallenge? ended = currentChallenge;
        // Cleared before the exit, so Data is already null while the challenge undoes its changes.
        currentChallenge = null;
        ended?.ExitChallenge();
    }

    private void Enter(IGameChallenge challenge)
    {
        // Reset even if the challenge stays current, so updates wait for the next StartBattle.
        isStartedChallenge = false;
        if (challenge == currentChallenge)
            return;

        ExitCurrentMode();
        currentChallenge = challenge;
        challenge.EnterChallenge();
    }
}
