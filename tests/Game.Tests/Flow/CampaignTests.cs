/*
 * Plays single stages of the campaign in the running game and checks what the player is shown,
 * paid and left with. A Campaign starts the run, its helpers clear rooms, answer panels and enter
 * portals, and its static members, imported here, give the current controller, hero, run and
 * wallet. Await only lets time pass, while AnswerUntil also answers panels on the way, so the
 * choice between them decides whether a panel stays open to be examined. The Campaign constructor
 * counts stages from 1; the controller and the saved run count from 0.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Play;
using static Game.Tests.Flow.Campaign;

namespace Game.Tests.Flow;

public sealed class CampaignTests
{
    private static double Gold => Wallet.GetResource(EResource.Gold);

    /// <summary>
    /// Gold still lying in the run's loot, as opposed to Gold, which is already in the wallet.
    /// </summary>
    private static double RunGold => Run.GetLoots().Select(static loot => loot.Data).OfType<ResourceData>().Where(static data => data.Resource == EResource.Gold).Sum(static data => data.Value);

    [Fact]
    public void A_picture_with_a_pack_takes_the_look_of_the_stage_s_world()
    {
        using Campaign run = new();
        SpriteGraphic picture = new("room-objects/turret");
        // The run plays in the first world, so the first of the two looks must replace the turret.
        ObjectRendererPack pack = new() { SpritePacks = new Dictionary<GameMode, string[]> { [GameMode.Normal] = ["room-objects/ice", "room-objects/blast"] } };
        Scenes.Current.Add(new SceneObject { Components = [picture, pack] });

        run.WinStage();
        Assert.Equal(Sprites.Get("room-objects/ice"), picture.Sprite);
    }

    [Fact]
    public void Closed_portal_ignores_the_hero_and_opens_after_the_room_is_clear()
    {
        using Campaign campaign = new();
        // The hero stands on the closed portal for a second. A teleport would disable him, which
        // is also how EnterPortal recognises one.
        Hero.SetPosition(Controller.Portal!.Position);
        campaign.Host.Run(1);
        Assert.True(Hero.IsEnabled);

        campaign.ClearRoom();
        // Clearing the room does not open the portal at once: after 1.4 seconds it must still be
        // shut and the hero still invulnerable.
        campaign.Host.Run(1.4);
        Assert.False(Controller.Portal.IsOpen || Hero.IsVulnerable);

        campaign.EnterPortal();
        // The controller counts from 0, so this is the second stage, fully built and still being
        // played.
        campaign.Await(static () => Controller is { Stage: 1, IsDonePrepareLevel: true, IsFinished: false }, "The next room");
        campaign.Host.Run(1.5);
        Assert.True(campaign.HasControls() && Hero.IsVulnerable && GameUIPanel.Instance!.IsOpen);
    }

    [Fact]
    public void Rewards_card_and_stage_number_change_in_the_same_frame()
    {
        using Campaign campaign = new(stage: 2);
        campaign.ClearRoom();
        campaign.EnterPortal();

        campaign.AnswerUntil(static () =>
        {
            // The condition runs again and again while the stage ends, so these checks hold at
            // each look: before the number changes there is neither loot nor card, afterwards
            // there are both.
            Assert.Equal(Run.CurrentStage == 2, Run.LootData.Count > 0);
            Assert.Equal(Run.CurrentStage == 2, Run.BuffSession.Dungeon.BuffEquipped.Count > 0);
            return Run.CurrentStage == 2;
        }, "The end of the stage");
    }

    [Fact]
    public void Angel_pick_neither_ends_the_stage_nor_uses_up_its_card()
    {
        using Campaign campaign = new(stage: 2);
        // Announces an angel's card without any angel. The stage must not take it for its own card
        // choice.
        Messenger.Broadcast(EventKey.PickBuffDone, EPickBuffType.Angel);
        campaign.ClearRoom();
        campaign.EnterPortal();

        // Await answers no panel, so the choice stays open and the stage number cannot move on
        // before it is read.
        campaign.Await(static () => Panel<UIBuffChoicePanel>() != null, "The card choice");
        Assert.Equal(1, Run.CurrentStage);
    }

    [Fact]
    public void Resumed_run_has_its_rooms_stage_cards_health_and_loot()
    {
        using Campaign campaign = new(stage: 2);
        campaign.ClearRoom();
        // With low health, a hero who is healed by resuming would give a different description.
        Hero.HealthHandler!.SetHealth(Hero.HealthHandler.GetMaxHP() / 4);
        campaign.WinStage();
        string before = Describe();

        campaign.Game.Restart();
        campaign.Game.Resume();
        Assert.Equal(before, Describe());
        // Cards are missing from the description, so the one card of the stage is looked up on the
        // hero himself.
        Assert.True(Hero.BuffHandler.HasBuff(Run.BuffSession.Dungeon.BuffEquipped.Keys.Single()));

        static string Describe() => $"{Controller.Stage} {Controller.RoomEntity!.RoomId} {string.Join(',', Run.MemoryMap!.RoomId)} {Hero.HealPercent:0.00} {RunGold}";
    }

    [Fact]
    public void Resuming_in_an_angel_room_does_not_yield_a_second_card()
    {
        using Campaign campaign = new(stage: 9);
        Bot bot = new(BotProfile.Careful, 1);
        campaign.Await(() =>
        {
            bot.Act(campaign.Game.Hands);
            return Run.BuffSession.Dungeon.BuffEquipped.Count > 0;
        }, "The angel's card");

        campaign.Game.Restart();
        campaign.Game.Resume();
        // A second bot with another seed plays the resumed room, where a renewed offer would be
        // taken.
        campaign.Game.Play(new Bot(BotProfile.Careful, 2), lastStage: 9);

        // Levels are summed because a second pick could also raise the card he already has, which
        // counting cards would miss.
        Assert.Equal(1, Run.BuffSession.Dungeon.BuffEquipped.Values.Sum(static card => card.Level));
        Assert.Empty(Run.AngelPicks);
    }

    [Fact]
    public void Defeat_credits_the_cleared_stages_once_and_leads_home()
    {
        using Campaign campaign = new();
        // The bonus differs from 1, so that its place in the sums below can be seen.
        DataManager.Features.ExtraGoldDungeon = static () => 1.5f;
        campaign.WinStage();
        (double before, double won) = (Gold, RunGold);

        campaign.KillHero();
        campaign.Await(static () => Panel<UIBaseEndGamePanel>() != null, "The result");
        BattleOutcome outcome = Panel<UIBaseEndGamePanel>()!.Outcome;
        Assert.Equal((EBattleResult.Lose, 1, true), (outcome.Result, outcome.StagesCleared, outcome.IsBestStage));
        Assert.Equal((before + won * 1.5, false), (Gold, Run.IsPlaying));

        campaign.Await(() => campaign.Game.Hands.Tap("ButtonSubscriptionNoAd"), "The subscription's button");
        campaign.Await(static () => Panel<UISubscriptionPanel>() != null, "The subscriptions");
        // Claimed twice, paid once. With 1000 in the wallet and 200 won, the defeat brings 300 and
        // the claim another 150, so 1450 is expected and not more.
        outcome.ClaimExtraGold();
        outcome.ClaimExtraGold();
        campaign.Game.LeaveResult();
        Assert.Equal(before + won * 1.5 * 1.5, Gold, tolerance: 1);
        Assert.Equal((0, 1), (DataManager.Save.Dungeon.CurrentDungeon, DataManager.Save.Dungeon.BestStage));
    }

    [Fact]
    public void Winning_the_last_stage_settles_the_run_and_opens_the_next_world()
    {
        using Campaign campaign = new(stage: 30);
        int cleared = 0;
        Messenger.AddListener(EventKey.Action_ClearNewDungeon, number => cleared = number);

        campaign.WinStage();

        DungeonSave progress = DataManager.Save.Dungeon;
        Assert.True(Panel<UIBaseEndGamePanel>()!.Outcome.IsDungeonWon);
        // The message names the cleared world counting from 1, while the save moves on to index 1
        // and starts there with no best stage.
        Assert.Equal((1, 1, 0, false), (cleared, progress.CurrentDungeon, progress.BestStage, Run.IsPlaying));

        // The question about the rating does not take the click on the way to a button.
        campaign.Game.Host.Run(1.5);
        // The pointer moves halfway through the wait. Three seconds after the win the question
        // must still be absent, and then come within three more.
        campaign.Game.Host.Input.Report(new InputEvent(InputKind.PointerMove, 0, new Vector2(9)));
        campaign.Game.Host.Run(1.5);
        Assert.Null(Panel<Game.Online.RatePanel>());
        Assert.True(campaign.Game.Host.RunUntil(static () => Panel<Game.Online.RatePanel>() != null, atMost: 3));
        campaign.Game.LeaveResult();
    }

    [Theory]
    [InlineData(0, EChest.Silver)]
    [InlineData(2, EChest.Golden)]
    [InlineData(5, null)]
    public void Boss_room_ends_with_controls_an_open_exit_and_one_chest_reward(int earlierBosses, EChest? expected)
    {
        using Campaign campaign = new(stage: 10);
        // The number of bosses beaten before decides the chest: with none it is silver, with two
        // golden, with five there is none.
        Run.TotalBossDefeated = earlierBosses;
        Run.Save();
        List<EChest> opened = [];
        Messenger.AddListener(EventKey.BossChestTrigger, opened.Add);

        campaign.ClearRoom();
        campaign.Host.Frame();
        Assert.False(campaign.HasControls());
        // Stops at the chest or, for the row without one, at the open portal, which would
        // otherwise never be waited for correctly.
        campaign.AnswerUntil(static () => Panel<UIChestRewardBasePanel>() != null || Controller.Portal!.IsOpen, "The chest");
        // The rewards must be read now, since the next wait answers the panel and closes it.
        // Without a panel the list is empty.
        ILootData[] shown = [.. Panel<UIChestRewardBasePanel>()?.Rewards.Select(static loot => loot.Data!) ?? []];
        campaign.AnswerUntil(static () => Controller.Portal!.IsOpen, "The opening of the portal");
        Assert.True(campaign.HasControls() && Scenes.Current.FindAllBelow<Game.Battle.Barrier>().All(static barrier => barrier.IsOpen));
        Assert.Equal(expected == null ? [] : [expected.Value], opened);

        campaign.WinStage();
        int stageRewards = DataManager.Base.Dungeon.GetDungeon(0).GetStage(9).RewardStage!.Count;
        Assert.Equal(earlierBosses + 1, Run.TotalBossDefeated);
        // The stage's own rewards are the last entries of the loot. Cutting them off leaves the
        // chest's, compared without regard to order.
        if (expected != null)
            Assert.Equal(shown.Select(static data => data.GetParams()).Order(), Run.LootData.SkipLast(stageRewards).Order());
    }

    /// <summary>The chest that falls depends on the boss, what it holds on the draw.</summary>
    [Fact]
    public void Every_boss_chest_shows_what_the_run_is_paid()
    {
        using Campaign campaign = new(stage: 10);
        campaign.Host.Get<BattlePassService>().BuyPremium();
        campaign.ClearRoom();
        // The chest of this room is dealt with first, so that the panel found in the loop belongs
        // to the chest opened there.
        campaign.AnswerUntil(static () => Controller.Portal!.IsOpen, "The opening of the portal");

        // Pairs each boss room with each of its possible reward groups, so no content is left to
        // the draw.
        foreach ((BossRoom room, DungeonRoomRewardGroup content) in BossRoom.AllIn(DataManager.Base)
            .SelectMany(static room => DataManager.Base.DungeonRoomReward.Get(room.Room)!.ListRewardRandomInRoom, static (room, content) => (room, content)))
        {
            string chest = $"{room.Boss}, {content.Index}";
            // The task is not awaited here, because it needs frames to go on and the panel to be
            // closed. Both happen further down.
            Task opening = Controller.Get<BossChestDropListener>().OpenChest(Hero.Object, BossChest.Drop(room.Stage == 30 ? EChest.Golden : EChest.Silver, Hero.Position), content);
            campaign.Await(static () => Panel<UIChestRewardBasePanel>()?.Scrollers is [{ IsAtRest: true }, ..], chest);
            UIChestRewardBasePanel reveal = Panel<UIChestRewardBasePanel>()!;

            // Gold is counted on the left. The material, or the gems beside other finds, is counted on the right.
            ResourceData[] paid = [.. LootHelper.Refactor(content.RewardsRaw.Select(static row => row[0])).Select(static loot => (ResourceData)loot.Data!)];
            // The chest's name is part of each compared pair, so a failure tells which content was
            // wrong.
            Assert.Equal((chest, paid[0].Value, paid[1].Value), (chest, reveal.CurrencyReward.Shown, reveal.OtherReward.Shown));
            FXChestScroller strip = Assert.Single(reveal.Scrollers);
            // The strip must stop at the last of the merged rewards, the one that is neither
            // repeated nor left out by the counters.
            Assert.Equal((chest, paid[^1].GetParams()), (chest, strip.Items[0].Loot.Data!.GetParams()));
            Assert.True(paid[^1].Resource == EResource.ReviveCard || strip.Pictures.Contains(strip.Items[0].Picture!), $"{chest}: other things fly past than {paid[^1].Resource}.");
            reveal.Close();
            // The next chest may only be opened once this one is finished, or its wait could find
            // the old panel.
            campaign.Await(() => opening.IsCompleted, chest);
        }
    }

    [Fact]
    public void The_hero_looks_at_the_next_portal_even_after_running_back_to_the_last_one()
    {
        using Campaign campaign = new();
        campaign.ClearRoom();
        // Running left turns the hero away from the way on, so facing right in the next stage
        // cannot be left over from before.
        campaign.Game.Hands.Run(-1);
        campaign.Host.Run(0.1);
        campaign.Game.Hands.LetGo();
        campaign.EnterPortal();

        campaign.AnswerUntil(static () => Controller.Stage == 1 && Hero.IsVulnerable, "The next stage");
        Assert.Equal(1, Hero.GetFacingDirection());
    }

    /// <summary>
    /// A world has 30 stages, so a tenth is 3. In stage 4 three are cleared and the offer comes, in
    /// stage 3 only two. The price is 50 gems, which 49 cannot pay.
    /// </summary>
    [Theory]
    [InlineData(3, 50, false, false)]
    [InlineData(4, 49, true, false)]
    [InlineData(4, 50, true, true)]
    public void Revive_is_offered_from_a_tenth_of_the_stages_and_costs_gems(int stage, int gems, bool isOffered, bool isRevived)
    {
        using Campaign campaign = new(stage);
        Wallet.SetResource(EResource.Gem, gems);
        campaign.KillHero();
        // Waits for either outcome, so the row without an offer does not run into the time limit.
        campaign.Await(static () => Panel<UIRevivePanel>() != null || Controller.IsFinished, "The revive decision");
        Assert.Equal(isOffered, Panel<UIRevivePanel>() != null);

        campaign.Host.Run(0.6);
        if (isOffered)
            Assert.Equal($"{UIPriceButton.PriceText(50, canPay: isRevived)}", $"{Hands.FindButton("ButtonGemRevive")!.FindBelow<Label>()!.Text!()}");
        // Tapped in each row, with the result ignored: the button may be missing or the gems too
        // few.
        campaign.Game.Hands.Tap("ButtonGemRevive");
        campaign.Host.Run(7);
        Assert.Equal((isRevived, isRevived ? 0 : gems), (Run.IsRevived, Wallet.GetResource(EResource.Gem)));
        // A hero who was revived dies again and must get the result without a second offer, as
        // nobody answers one below. Otherwise the offer has to be closed by hand first.
        if (isRevived)
            campaign.KillHero();
        else if (isOffered)
            Assert.True(Panel<UIRevivePanel>() != null && campaign.Game.Hands.Tap(nameof(UICloseButton)), "The countdown waits for the gem sale.");

        campaign.Await(static () => Panel<UIBaseEndGamePanel>() != null, "The result");
    }

    [Fact]
    public void Ad_revives_only_when_it_is_watched_to_its_end()
    {
        using Campaign campaign = new(4);
        campaign.KillHero();
        campaign.Await(static () => Panel<UIRevivePanel>() != null, "The revive offer");

        campaign.Await(() => campaign.Game.Hands.Tap("ButtonAdRevive"), "The ad button");
        // The ad is closed early here, which must bring a notice instead of the revival.
        campaign.Await(() => campaign.Game.Hands.Tap("ButtonCloseAd"), "The ad");
        campaign.Host.Run(8);
        Assert.False(Run.IsRevived || Controller.IsFinished, "The countdown waits for the notice.");

        Panel<UINoticePanel>()!.Close();
        // This time nobody closes the ad, so it can run to its end.
        campaign.Await(() => campaign.Game.Hands.Tap("ButtonAdRevive"), "The second ad");
        campaign.Await(static () => Run.IsRevived, "The revival");
    }

    [Fact]
    public void Room_that_cannot_be_built_leads_home_with_a_notice_and_the_loot()
    {
        using Campaign campaign = new(options: new HostOptions { FailsOnError = false });
        // Counted from 0, this is the second stage, whose room is built after the portal.
        List<DungeonRoomEntity> next = Controller.GetDungeonEntity()!.GetStage(1).RoomRandom;
        next[0] = next[0] with { Map = "Nowhere" };
        double before = Gold;

        campaign.ClearRoom();
        campaign.EnterPortal();
        campaign.Await(static () => HeadlessGame.IsAtHome && Panel<UINoticePanel>() != null, "The notice");

        Assert.True(Gold > before && !Run.IsPlaying);
        // The transition must have uncovered the screen again, or the notice would lie hidden
        // behind it.
        Assert.Equal(0, TransitionController.Instance.Effect.Cover);
    }

    [Fact]
    public void Stage_end_is_reported_with_the_agreed_parameter_names()
    {
        using Campaign campaign = new();
        campaign.WinStage();
        // The storage is fetched before the game is closed, and the log is read from it
        // afterwards.
        IStorage storage = campaign.Host.Storage;
        campaign.Dispose();

        string log = System.Text.Encoding.UTF8.GetString(storage.Read(AnalyticsFile.FILE)!);
        // The text ends before the value of the play time, which is not fixed.
        Assert.Contains("""{"battle_type":"Normal","battle_id":"1","stage_id":102,"win":1,"play_time":""", log);
        Assert.Contains("""{"item_category":"Resource","item_id":"Gold","source":"campaign","source_id":1,"value":""", log);
        Assert.Contains("\"stage_id\":102,\"win\":3", log);
    }
}
