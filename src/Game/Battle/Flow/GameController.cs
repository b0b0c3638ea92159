using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Plays one battle. Exactly one exists while a battle runs; whoever started the level is told once it is there, then
/// hands it the run and lets it begin.
/// </summary>
public abstract class GameController : MonoSingleton<GameController>
{
    /// <summary>Raised when play of a stage begins.</summary>
    public static event Action OnStageStart
    {
        add => Stages.Started += value;
        remove => Stages.Started -= value;
    }

    /// <summary>Raised when a stage's room is built and the hero is placed, with mode, dungeon, stage and event type.</summary>
    public static event Action<GameMode, int, int, EDungeonEvent> OnStageReady
    {
        add => Stages.Ready += value;
        remove => Stages.Ready -= value;
    }

    /// <summary>Play of a stage has begun.</summary>
    public bool IsReady { get; protected set; }

    /// <summary>All enemies of the current stage are defeated.</summary>
    public bool IsStageCleared { get; protected set; }

    /// <summary>The battle or its present stage has ended.</summary>
    public bool IsFinished { get; protected set; }

    /// <summary>When the present stage began.</summary>
    public DateTime TimeStartGame { get; protected set; }

    /// <summary>The card choice's reroll for an ad has been used in the current stage.</summary>
    public bool IsRerollByAdInWave { get; set; }

    /// <summary>Whether the pause screen offers the way home.</summary>
    public virtual bool CanLeave => true;

    /// <summary>The key of the question before the player leaves, which says what that costs.</summary>
    public virtual string QuitQuestion => "Notice/You will lose all data if you quit game!";

    private static StageListeners Stages => Host.Current.GetOrAdd<StageListeners>();

    /// <summary>The player's hero.</summary>
    public abstract ActorBase? GetMainActor();

    public virtual ActorBase? GetDroneActor() => null;

    /// <summary>What creates this battle's enemies; null in a battle that has none.</summary>
    public virtual IEnemySpawner? GetEnemySpawnHandler() => null;
    public virtual LevelBuilderBase? GetLevelBuilder() => null;

    public virtual DungeonSessionSave? GetSession() => null;

    public virtual DungeonSave? GetDungeonSave() => null;

    public virtual DungeonEntity? GetDungeonEntity() => null;

    /// <summary>Replaces the player's hero, as a trial does.</summary>
    public virtual void SetMainActor(ActorBase actor)
    {
    }

    public virtual Task SetPlaySession(DungeonSessionSave save) => Task.CompletedTask;

    /// <summary>Lets a raid generate the camp that it attacks, before <see cref="Initialize"/>.</summary>
    public virtual void SetOpponent()
    {
    }

    public virtual async Task Initialize()
    {
        await PrepareLevel(room: -1);
        await StartBattle();
    }

    /// <param name="room">-1 for the present stage's own.</param>
    public abstract Task PrepareLevel(int room);

    public abstract Task StartBattle();

    /// <summary>Offers a second life to the fallen hero; false if there is none to offer.</summary>
    public virtual bool OfferRevive(Action<bool> choose) => false;

    /// <summary>The fallen hero comes back, or the battle is lost.</summary>
    public void OnMainPlayerReviveResult(bool success)
    {
        if (success)
            Messenger.Broadcast(EventKey.Action_Revive);
        else
            Run(Lose());
    }

    public virtual Task Finish()
    {
        IsFinished = true;
        return Task.CompletedTask;
    }

    public virtual Task Lose()
    {
        IsFinished = true;
        return Task.CompletedTask;
    }

    /// <summary>Called when the player has rerolled a card choice.</summary>
    /// <param name="reroll">"gem" or "ad".</param>
    public virtual void RerollBuff(string reroll)
    {
    }

    /// <summary>Called when the player abandons the run.</summary>
    public virtual void ClearSession()
    {
    }

    /// <summary>The player wants a break.</summary>
    public virtual void Pause()
    {
        if (PanelManager.Instance?.GetPanels<UIPausePanel>().Exists(static panel => panel.IsOpen) == false)
            PanelManager.Open<UIPausePanel>();
    }

    /// <summary>The player goes home.</summary>
    public virtual void Leave() => LevelStarter.Instance.Leave();

    /// <summary>The battle is taken away.</summary>
    public virtual void Destroy() => Object.Destroy();

    protected static void RaiseStageStart() => Stages.RaiseStarted();

    protected static void RaiseStageReady(GameMode mode, int dungeon, int stage, EDungeonEvent type) => Stages.RaiseReady(mode, dungeon, stage, type);

    protected virtual void OnDie(ActorBase dead, ActorBase? attacker)
    {
    }

    protected override void OnEnabled()
    {
        ActorBase.OnDie += OnDie;
        Undo(() => ActorBase.OnDie -= OnDie);
    }

    protected override void OnStarted()
    {
        TimeStartGame = UtcClock.Now;
        Messenger.Broadcast(EventKey.GameLoaded, this);
    }
}
