using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// The controller of one battle. There is one instance while a battle runs. It announces itself to the level starter, which
/// then passes it the run and starts it.
/// </summary>
public abstract class GameController : MonoSingleton<GameController>
{
    /// <summary>Raised when a stage starts.</summary>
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

    /// <summary>Whether the current stage has started.</summary>
    public bool IsReady { get; protected set; }

    /// <summary>Whether all enemies of the current stage are defeated.</summary>
    public bool IsStageCleared { get; protected set; }

    /// <summary>Whether the battle or its current stage has ended.</summary>
    public bool IsFinished { get; protected set; }

    /// <summary>The time at which the current stage started.</summary>
    public DateTime TimeStartGame { get; protected set; }

    /// <summary>Whether the free reroll for an ad was used in the current stage. Saved with the run, so that a restart gives no second one.</summary>
    public bool IsRerollByAdInWave
    {
        get => GetSession()?.IsRerolledByAd == true;
        set => GetSession()?.SetRerolledByAd(value);
    }

    /// <summary>Whether the pause screen has a button that leads home.</summary>
    public virtual bool CanLeave => true;

    /// <summary>The text key of the confirmation that is shown before the player leaves.</summary>
    public virtual string QuitQuestion => "Notice/You will lose all data if you quit game!";

    private static StageListeners Stages => Host.Current.GetOrAdd<StageListeners>();

    /// <summary>The player's hero.</summary>
    public abstract ActorBase? GetMainActor();

    public virtual ActorBase? GetDroneActor() => null;

    /// <summary>The component that creates this battle's enemies; null in a battle without enemies.</summary>
    public virtual IEnemySpawner? GetEnemySpawnHandler() => null;
    public virtual LevelBuilderBase? GetLevelBuilder() => null;

    public virtual DungeonSessionSave? GetSession() => null;

    public virtual DungeonSave? GetDungeonSave() => null;

    public virtual DungeonEntity? GetDungeonEntity() => null;

    /// <summary>Replaces the player's hero, for example by one on trial.</summary>
    public virtual void SetMainActor(ActorBase actor)
    {
    }

    public virtual Task SetPlaySession(DungeonSessionSave save) => Task.CompletedTask;

    /// <summary>Lets a raid generate the base that is attacked. Called before <see cref="Initialize"/>.</summary>
    public virtual void SetOpponent()
    {
    }

    public virtual async Task Initialize()
    {
        await PrepareLevel(room: -1);
        await StartBattle();
    }

    /// <param name="room">-1 for the current stage's own room.</param>
    public abstract Task PrepareLevel(int room);

    public abstract Task StartBattle();

    /// <summary>Offers to revive the dead hero. Returns false if no revive is available.</summary>
    public virtual bool OfferRevive(Action<bool> choose) => false;

    /// <summary>Called in the frame in which the hero dies. It is saved at once, so that closing the game does not undo it.</summary>
    public void OnMainPlayerFall() => GetSession()?.SetFallen(true);

    /// <summary>Revives the dead hero, or ends the battle as lost.</summary>
    public void OnMainPlayerReviveResult(bool success)
    {
        if (!success)
        {
            Run(Lose());
            return;
        }

        GetSession()?.SetFallen(false);
        Logger.Log("Start Send Revive!");
        Messenger.Broadcast(EventKey.Action_Revive);
        Logger.Log("Sent Revive Success!");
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

    /// <summary>Called for a card that the hero got in this stage. Until the stage is won, a resumed run meets the choice again.</summary>
    public virtual void KeepCard(EBuff card)
    {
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

    /// <summary>Opens the pause screen, unless it is open.</summary>
    public virtual void Pause()
    {
        if (PanelManager.Instance?.GetPanels<UIPausePanel>().Exists(static panel => panel.IsOpen) == false)
            PanelManager.Open<UIPausePanel>();
    }

    /// <summary>Leaves the battle for the home screen.</summary>
    public virtual void Leave() => LevelStarter.Instance.Leave();

    public virtual void Destroy() => Object.Destroy();

    protected static void RaiseStageStart() => Stages.RaiseStarted();

    protected static void SetStageReady(GameMode mode, int dungeon, int stage, EDungeonEvent type) => Stages.RaiseReady(mode, dungeon, stage, type);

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
