/*
 * Simulates a program that is killed and started again, and checks that the player can neither
 * gain nor lose by it. The fields files and game always belong together: KillAndStart saves,
 * copies the storage, disposes the old game and starts a new one on the copy. Anything taken from
 * the old game, such as a panel, a service or a save object, is stale after that, so the tests
 * fetch these again. Most scenarios record a state, kill the game and compare.
 */
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.UI;
using Play;

namespace Game.Tests.Flow;

/// <summary>The program ends without notice at places where another start could give the player something.</summary>
public sealed class KilledGameTests : IDisposable
{
    private MemoryStorage files = new();
    private HeadlessGame game;

    /// <summary>
    /// xUnit creates a new instance of the class for each test, so each one begins with an empty
    /// storage.
    /// </summary>
    public KilledGameTests() => game = new HeadlessGame(new HostOptions { Storage = files });

    private static Panel? Top => PanelManager.Instance?.Top;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_death_is_offered_the_revive_again_and_then_settles_the_run()
    {
        game.StartRunAt(stage: 5);
        game.Await("the fight", static () => HeadlessGame.Battle is { IsReady: true });
        HeadlessGame.Battle!.GetMainActor()!.HealthHandler!.SetHealth(0);

        // The second round shows that being asked again after a restart does not use up the offer.
        for (int i = 0; i < 2; i++)
        {
            KillAndStart();
            game.Await("the revive question", static () => Top is UIRevivePanel);
        }

        // Closing the question declines the revive. The next kill hits while the result is on
        // screen, and by then the run must already be settled in the save, or it could be resumed.
        Top!.Close();
        game.Await("the result", static () => Top is UIBaseEndGamePanel);
        KillAndStart();
        game.GoHome();
        Assert.False(DataManager.Save.DungeonSession.IsPlaying);
    }

    [Fact]
    public void The_cards_of_a_stage_are_drawn_once()
    {
        game.StartRunAt(stage: 3);
        List<EBuff[]> rows = [];
        // The second round waits until the choice is gone before the kill, the others do not. The
        // third round must still start without equipped cards and show the same row, so replaying
        // the stage gives no second draw.
        for (int i = 0; i < 3; i++)
        {
            game.Await("the fight", static () => HeadlessGame.Battle is { IsReady: true });
            Assert.Empty(RunCards.Record!.BuffEquipped);
            HeadlessGame.Battle!.Run(HeadlessGame.Battle.ChooseCard(EPickBuffType.Angel));
            UIBuffChoicePanel choice = (UIBuffChoicePanel)Top!;
            rows.Add([.. choice.Cards.Select(static card => card.Entity.Type)]);
            if (i == 1)
                game.Await("a card", () => choice.IsGone);
            KillAndStart();
            game.Resume();
        }

        Assert.All(rows, row => Assert.Equal(rows[0], row));
    }

    [Fact]
    public void Cards_that_were_paid_for_stay_and_an_ad_pays_for_them_once_in_a_stage()
    {
        game.StartRunAt(stage: 3);
        DataManager.Save.User.PlaySession();
        Rewards.Grant(LootParams.Of(EResource.Gem, 1000));
        UIBuffChoicePanel choice = Choose();
        choice.OnRerollBuff();
        // Marks the ad reroll as used without playing an ad. The flag has to come back through the
        // save after the kill.
        HeadlessGame.Battle!.IsRerollByAdInWave = true;
        (EBuff[] cards, double gems) = (CardsOf(choice), DataManager.Save.Resources.GetResource(EResource.Gem));

        KillAndStart();
        game.Resume();

        // The first half shows that the reroll was paid for, the second that the restart neither
        // refunds nor charges it again.
        Assert.Equal((true, gems), (gems < 1000, DataManager.Save.Resources.GetResource(EResource.Gem)));
        Assert.Equal(cards, CardsOf(Choose()));
        Assert.True(UIBuffChoicePanel.IsUsedAdReroll);

        UIBuffChoicePanel Choose()
        {
            game.Await("the fight", static () => HeadlessGame.Battle is { IsReady: true });
            HeadlessGame.Battle!.Run(HeadlessGame.Battle.ChooseCard(EPickBuffType.Angel));
            // OnRerollBuff is called directly on the returned panel, so the helper waits until the
            // panel allows a reroll.
            Assert.True(game.Host.RunUntil(static () => Top is UIBuffChoicePanel { CanReroll: true }, 5));
            return (UIBuffChoicePanel)Top!;
        }

        static EBuff[] CardsOf(UIBuffChoicePanel choice) => [.. choice.Cards.Select(static card => card.Entity.Type)];
    }

    [Fact]
    public void The_pieces_of_a_surprise_box_and_the_cards_of_the_tower_stay_until_one_is_taken()
    {
        game.GoHome();
        EquipmentBoxData box = (EquipmentBoxData)new LootParams("EquipmentBox;Epic;Random;1").Data!;
        DataManager.Save.Get<WaitingBoxesSave>().Boxes.Add(box.GetParams());
        (string[] pieces, EBuff[] cards) = (Pieces(), Cards());
        Assert.Equal(pieces.Length, pieces.Distinct().Count());

        KillAndStart();
        Assert.Equal(pieces, Pieces());
        Assert.Equal(cards, Cards());

        // Taking one piece or card closes the offer. Until then repeated calls return the stored
        // draw, and afterwards nothing of it may be left in the saves.
        game.Host.Get<EquipmentBoxService>().Claim(box, new EquipmentData(25, ERarity.Epic, level: 0));
        game.Host.Get<TowerService>().Pick(cards[0]);
        Assert.Empty(DataManager.Save.Get<WaitingBoxesSave>().Drawn);
        Assert.Empty(DataManager.Save.Get<TowerGameSaves>().OpenOffer);

        // The services are looked up through game.Host on each call, because KillAndStart replaces
        // the game between the two comparisons.
        string[] Pieces() => [.. game.Host.Get<EquipmentBoxService>().PiecesOf(box, game.Host.Get<EquipmentBoxService>().RowOf(box)!).Select(static piece => piece.IdString)];
        EBuff[] Cards() => [.. game.Host.Get<TowerService>().DrawOffer(3).Select(static card => card.Type)];
    }

    [Fact]
    public void A_raid_whose_opponent_was_still_searched_for_is_given_back()
    {
        game.GoHome();
        TowerHallMapSave map = DataManager.Save.Get<TowerHallMapSave>();
        map.Buildings.ForEach(static building => building.State = EBuildingState.Built);
        map.Save();
        int raids = map.PlayFreeLeft;
        // Booking uses up a raid before an opponent is known, and the kill follows at once. The
        // next start must restore the count and also allow a new booking.
        Assert.True(game.Host.Get<RaidService>().Book(ERaidTicket.Free));

        KillAndStart();
        game.GoHome();

        Assert.Equal((raids, true), (DataManager.Save.Get<TowerHallMapSave>().PlayFreeLeft, game.Host.Get<RaidService>().CanBook));
    }

    /// <summary>Only what was changed up to the present frame is left.</summary>
    private void KillAndStart()
    {
        game.Host.Frame();
        DataManager.Save.Flush();
        // The copy is taken after the flush but before Dispose. Whatever the old game writes while
        // it shuts down goes to the abandoned storage, just as a killed program would never have
        // written it.
        MemoryStorage left = files.Copy();
        game.Dispose();
        files = left;
        game = new HeadlessGame(new HostOptions { Storage = files });
    }
}
