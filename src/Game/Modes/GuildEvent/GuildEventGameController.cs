using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// A guild event: two short rooms, then a boss that revives until the time is up. Each defeat of the boss is a point, and the
/// points go to the guild when the battle ends. The run is never saved, so it cannot be resumed.
/// </summary>
public sealed class GuildEventGameController : BaseGameplayController
{
    private readonly ValueConfigSearch counterBonus = new("[GuildEvent]AddDamageWhenCounterHero", 0.3f);
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly GameGuildEventSaves saves = DataManager.Save.Get<GameGuildEventSaves>();

    private StatModifier? modifierDamageIfCounter;
    private HeroSelectedData? currentSelectedHero;
    private UIBossGuildTimerPanel? timerPanel;
    private string? guildAtStart;

    public int CurrentGuildPoint { get; private set; }

    public override string QuitQuestion => "GuildEvent/QuitQuestion";

    public override async Task Initialize()
    {
        // Read before the first await, because a new day or a kick empties the list of plays.
        currentSelectedHero = saves.Get(Session.CurrentDungeon).GetHeroLatest();
        guildAtStart = guilds.OwnGuild?.GuildId;
        await base.Initialize();

        if (DataManager.Base.Guild.EventTable.Require(Dungeon).IsCounter(Hero))
            modifierDamageIfCounter = new StatModifier(EStatMod.PercentAdd, counterBonus.FloatValue);
        Listen(EventKey.BossGuildDefeated, OnBossDefeated);
        Listen(EventKey.BeforeHit, OnBeforeHit);
        Listen(EventKey.StartBattleBoss, ShowTimer);
        Listen(EventKey.BossGuildTimeout, () => Run(Lose()));
    }

    protected override void LoadMap()
    {
        // Events have no best stage, so it is set to a value that is never beaten.
        DungeonSave progress = new(BaseDatasave.NotSave) { CurrentDungeon = Session.CurrentDungeon, BestStage = int.MaxValue };
        SetGameplayData(new GameplayData(DataManager.Base.Guild.Dungeon.GetDungeon(Session.CurrentDungeon), Session, progress));
    }

    protected override Task OnStartBattle() => Task.CompletedTask;

    protected override void OnCollectRewardEndStage() => StageList.GetStage(Stage).RewardStage?.ForEach(AddStageLoot);

    /// <summary>Only the boss's final defeat counts as a death. It stops the clock, so that the time cannot run out on the way to the portal.</summary>
    protected override void OnDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead is not BossGuild || dead.GetStatValue(StatKey.Revive) > 0)
            return;

        timerPanel?.Stop();
        base.OnDie(dead, attacker);
    }

    /// <summary>The donation and the play's points are saved in one write.</summary>
    protected override Task OnGameEnded()
    {
        timerPanel?.Close();
        Player.IsVulnerable = false;

        // A member who was removed meanwhile has no guild to give the points to.
        if (guildAtStart == null || guilds.OwnGuild?.GuildId != guildAtStart)
            CurrentGuildPoint = 0;
        else
            guilds.DonateGuild(CurrentGuildPoint);

        if (CurrentGuildPoint > 0)
            Session.AddLoot(LootParams.Of(EResource.GuildPoint, CurrentGuildPoint));
        currentSelectedHero?.GuildPointClaimed = CurrentGuildPoint;
        saves.Save();
        return base.OnGameEnded();
    }

    protected override void EndGame(EBattleResult result)
    {
        BattleOutcome outcome = BattleSettlement.Settle(this, result);
        Host.Current.Get<ShortTermMemoryService>().Remember(new MenuViewActionMemory("Panel/UIGuildHallPanel"));
        PanelManager.Create<UIGuildEventEndGamePanel>().Show(outcome);
    }

    private void OnBossDefeated()
    {
        if (IsFinished)
            return;

        CurrentGuildPoint++;
        if (SpawnHandler.Enemies.OfType<BossGuild>().FirstOrDefault() is { } boss)
            timerPanel?.CollectPoint(boss.GetMidPos());
    }

    private void OnBeforeHit(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (modifierDamageIfCounter != null && defender.Tagger.HasTag(ETag.Boss) && defender.Tagger.HasTag(ETag.Guild))
            hit.AddModifier(modifierDamageIfCounter);
    }

    private void ShowTimer()
    {
        if (timerPanel != null || IsFinished)
            return;

        timerPanel = PanelManager.Create<UIBossGuildTimerPanel>();
        timerPanel.Show();
    }
}
