using System.Numerics;
using Content.Maps;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;
using Play;

namespace Game.Tests.Tutorial;

public sealed class TutorialBattleTests
{
    [Theory]
    [InlineData(EDevice.Keys, 0, 0.1)]
    [InlineData(EDevice.Keys, 0.5, 0.02)]
    [InlineData(EDevice.Mouse, 0.5, 0.02)]
    [InlineData(EDevice.Touch, 0.5, 0.02)]
    public void A_stranger_meets_every_lesson_and_arrives_in_the_campaign_with_two_jumps(EDevice device, float whims, double frameSeconds)
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());

        StrangerReport report = new Stranger(device, seed: 3) { Whims = whims, FrameSeconds = frameSeconds }.Play(game);

        Assert.Null(report.Problem);
        Assert.Equal(TutorialLesson.All.Select(lesson => lesson.Name), report.Lessons);
        Assert.InRange(report.SecondsUnguided, 0, 4);
        BaseGameplayController campaign = HeadlessGame.Battle!;
        Assert.Equal((0, 0, 2f), (campaign.Dungeon, campaign.Stage, campaign.GetMainActor()!.GetStatValue(StatKey.JumpCount)));
        Assert.Equal((true, 0), (DataManager.Save.General.IsGameTutFinished, campaign.GetSession().LootData.Count));
    }

    [Fact]
    public void The_hint_follows_the_device_and_the_jump_keys_work_without_their_button()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        ActorBase hero = game.EnterTutorial().GetMainActor();
        InputController controls = GameUIPanel.Instance!.InputController;
        Assert.Equal(("Use A and D to run.", false), Prompt());

        game.Hands.TapBeside();
        game.Host.Run(0.1);
        Assert.Equal(("Drag on the left side to run.", true), Prompt());

        game.Hands.Hold(Key.Space, true);
        game.Host.Run(0.3);
        Assert.Equal(("Use A and D to run.", false), Prompt());
        Assert.True(hero.Position.Y > 2 && !controls.GetButton(0).IsSeen);

        (string, bool) Prompt() => (Scenes.Find<TutorialTextPanel>()!.FindBelow<Label>()!.ShownText, controls.MovePad.FindBelow<HandTut>()!.IsSeen);
    }

    [Fact]
    public void The_hero_jumps_once_until_the_lesson_of_the_second_jump()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        Assert.Equal(1, JumpsInARow(game.EnterTutorial()));

        Assert.Equal(2, JumpsInARow(PlayUntil(game, static battle => battle.GameTut.Lesson == TutorialLesson.DoubleJump)));

        int JumpsInARow(TutorialGameController battle)
        {
            MoveHandler mover = battle.GetMainActor().MoveHandler!;
            game.Hands.LetGo();
            Assert.True(game.Host.RunUntil(() => mover.IsGrounded, atMost: 3));
            game.Hands.Tap(Key.Space);
            game.Host.Run(0.26);
            game.Hands.Tap(Key.Space);
            game.Host.Run(0.04);
            return mover.JumpIndex;
        }
    }

    [Fact]
    public void Only_a_landing_after_a_jump_ends_a_jump_hint_and_it_comes_back_for_a_hero_who_stays()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        TutorialGameController battle = PlayUntil(game, static battle => battle.GameTut.Lesson == TutorialLesson.Jump);

        battle.GetMainActor().SetPosition(battle.GetMainActor().Position + new Vector2(0, 2));
        game.Host.Run(1);
        Assert.True(battle.GameTut.IsStepRunning);

        game.Hands.Tap(Key.Space);
        Assert.True(game.Host.RunUntil(() => !battle.GameTut.IsStepRunning, atMost: 1));
        Assert.True(game.Host.RunUntil(() => battle.GameTut.IsStepRunning, atMost: 3));
    }

    [Fact]
    public void The_player_is_sent_to_the_light_of_each_portal_only_while_it_shines()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        HashSet<int> rooms = [];
        PlayUntil(game, battle =>
        {
            if (battle.GameTut.Lesson == TutorialLesson.Run && rooms.Add(battle.Stage))
                Assert.True(battle.Portal!.IsOpen, $"room {battle.Stage + 1}");
            return battle.Stage == 4 && battle.IsStageCleared && battle.GameTut.Lesson == TutorialLesson.Run;
        });

        Assert.Equal(5, rooms.Count);
    }

    [Fact]
    public void The_keys_of_a_hint_stay_below_its_line_while_the_hero_jumps_high()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        float least = float.MaxValue;
        PlayUntil(game, battle =>
        {
            SceneObject caps = battle.GameTut.Object.Children.Single(static child => child.Name == "KeyCaps");
            least = Math.Min(least, Camera.Main.DrawnArea.Top - caps.Position.Y);
            return battle.GameTut.Lesson == TutorialLesson.Descend;
        });

        Assert.InRange(least, 1.9f, 4);
    }

    [Fact]
    public void The_pause_has_no_way_home_and_a_restart_begins_in_the_first_room()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        PlayUntil(game, static battle => battle is { Stage: 1, IsReady: true });

        game.Host.SetPaused(true);
        game.Host.Run(1);
        Assert.Equal((true, false, false), (Has("ButtonSettings"), Has("ButtonHome"), GameUIPanel.Instance!.PauseBtn.IsSeen));

        game.Restart();
        Assert.Equal(0, game.EnterTutorial().Stage);

        static bool Has(string button) => Hands.FindButton(button) != null;
    }

    [Fact]
    public void A_room_that_cannot_be_built_leads_home_with_a_notice_and_leaves_nothing_behind()
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions { FailsOnError = false });
        List<DungeonRoomEntity> next = game.EnterTutorial().GetDungeonEntity().GetStage(1).RoomRandom;
        next[0] = next[0] with { Map = "Nowhere" };
        PlayUntil(game, static battle => battle.Stage == 1);

        Assert.True(game.Host.RunUntil(static () => HeadlessGame.IsAtHome && PanelManager.Instance!.Top is UINoticePanel));
        game.StartRun();
        Assert.Equal(2, HeadlessGame.Battle!.GetMainActor()!.GetStatValue(StatKey.JumpCount));
    }

    [Theory]
    [InlineData("m TutMove", "%", "cannot be reached")]
    [InlineData("m TutJump", ".", "without the move that the room teaches (Jump)")]
    [InlineData("m TutJump", "%", "the prompt here asks for a move (Jump)")]
    [InlineData("m TutFly", ".", "there is no lesson")]
    public void The_content_check_walks_a_room_with_the_moves_known_by_then(string letter, string wall, string message)
    {
        using Host host = Startup.Start();
        MapLayout room = MapReader.Read("Test", $"letters: w TutMove, {letter}\n...w.Sm..{wall}...E.\n###############");

        Assert.Contains(TutorialCheck.Walk([room])["Test"], problem => problem.Message.Contains(message));
    }

    private static TutorialGameController PlayUntil(HeadlessGame game, Func<TutorialGameController, bool> isReached)
    {
        TutorialGameController battle = game.EnterTutorial();
        TutorialPilot pilot = default;
        Assert.True(game.Host.RunUntil(() =>
        {
            (pilot = pilot.Next(battle)).Hold(game.Host.Input);
            return isReached(battle);
        }));
        game.Hands.LetGo();
        game.Host.Frame();
        return battle;
    }
}
