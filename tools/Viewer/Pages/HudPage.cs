/*
 * Puts the battle's display over the shooting range, with a made-up run, and then brings up the
 * state named in the address. Build creates the range and lets Show run on it. Show hands over the
 * session before the range is initialized, sets up the display, gives the hero his cards and ends
 * in one case of the switch. A word without a case leaves just the display.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Viewer;

/// <summary>The battle's display and its panels, over the shooting range.</summary>
internal sealed class HudPage : Page
{
    /// <summary>
    /// One card is listed twice, so that the display also has a card held more than once.
    /// </summary>
    private static readonly EBuff[] Cards =
        [EBuff.DoubleShoot, EBuff.AttackUp, EBuff.AttackUp, EBuff.FlameAttack, EBuff.Ricochet, EBuff.AngelWhisper, EBuff.BandAid, EBuff.BurningImprove];

    public override string Address => "Hud/Choice";
    public override string Shows => "the battle's display with Choice, Angel, Pause, Stage, Boss, Intro, Clear, Hurt or Freeze";

    public override void Build(SceneObject root, string address)
    {
        string[] wishes = RestOf(address).Split('/');

        RangeController range = root.Add(Host.Current.Templates.Create(RangeController.Address)).Get<RangeController>();
        range.Run(Show(range, wishes));
    }

    private static async Task Show(RangeController range, string[] wishes)
    {
        // Initialize comes after the session is set, and the panel after both, since its Instance
        // must exist by then.
        await range.SetPlaySession(StartRun());
        await range.Initialize();
        GameUIPanel.Instance!.SetUp(range, LocalizeText.GetLocalize("Common/Title_Stage", 8));

        foreach (EBuff card in Cards)
            range.GetSession()!.BuffSession.Dungeon.Buff(card, stage: 0);

        // Marks this card as used up before Restore, so that the hero's handler gets the changed
        // record. The entry must exist, which is why the cards are dealt first.
        RunCards.Record!.BuffEquipped[EBuff.AngelWhisper].CanActiveAgain = false;
        range.GetMainActor()!.BuffHandler.Restore(RunCards.Record);

        switch (wishes[0])
        {
            case "Choice":
                await range.ChooseCard(EPickBuffType.Normal);
                break;
            case "Angel":
                await range.ChooseCard(EPickBuffType.Angel);
                break;
            case "Pause":
                PanelManager.Open<UIPausePanel>();
                break;
            case "Stage":
                StageStartPanel.Announce(8, 30);
                Messenger.Broadcast(EventKey.WaveStart, 1, 3);
                Messenger.Broadcast(EventKey.WaveCountDown, 12);
                break;
            case "Boss":
                // Takes the enemy furthest to the left. The range must hold at least one, or there
                // is nobody to promote.
                PromoteToBoss(Scenes.Current.FindAllBelow<EnemyBase>().MinBy(static enemy => enemy.Position.X)!);
                break;
            case "Intro":
                // The first word that has an introduction wins, so "Hud/Intro/" followed by a
                // boss's id shows that boss. Without such a word it is "Boss_10".
                BossIntroductions.Show(wishes.FirstOrDefault(DataManager.Base.BossIntro.Has) ?? "Boss_10");
                break;
            case "Clear":
                await range.ShowBossClear();
                break;
            case "Hurt":
                HitEffect.Instance!.SetUp();
                break;
            case "Freeze":
                Messenger.Broadcast(EventKey.FreezeTime, true);
                break;
        }
    }

    /// <summary>
    /// Makes a run that is already under way. Its stage 7 goes with the 8 shown to the player, and
    /// its 30 rooms with the 30 announced for "Stage".
    /// </summary>
    private static DungeonSessionSave StartRun()
    {
        DataManager.Save.User.PlaySession();
        DataManager.Save.General.SetFirstPickBuff();

        DungeonSessionSave run = new(BaseDatasave.NotSave) { IsPlaying = true, CurrentStage = 7, MemoryMap = new() { RoomId = [.. Enumerable.Range(0, 30)] } };
        run.AddLoot(LootParams.Of(EResource.Gold, 1240));
        return run;
    }

    private static void PromoteToBoss(EnemyBase enemy)
    {
        // The bar takes its name from the id; the enemy needs its own back for its configuration rows.
        string id = enemy.Object.TemplateId;
        enemy.Object.TemplateId = "Boss_10";
        enemy.Tagger.AddTag(ETag.Boss);
        enemy.SetBaseStat(StatKey.Hp, 3000);
        // Uses the same 3000 as the stat above, so the boss starts with full health. Tag, stat and
        // health are set before the broadcast, so listeners meet a finished boss.
        enemy.HealthHandler!.Reset(3000, armor: 0);
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)enemy, true, -1);
        enemy.Object.TemplateId = id;
    }
}
