using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Modes;

/// <summary>The campaign: the stages of a world in a row, each paying the rewards of its row.</summary>
public sealed class BattleGameController : BaseGameplayController
{
    private static TrialService Trials => Host.Current.Get<TrialService>();

    public override async Task PrepareLevel(int room)
    {
        await base.PrepareLevel(room);
        if (Stage == 0 && !Session.IsTriedHero && !Session.IsTryGun)
            PlaceTrialPoint(Trials.BeginRun());
    }

    protected override void LoadMap() =>
        SetGameplayData(new GameplayData(DataManager.Base.Dungeon.GetDungeon(Session.CurrentDungeon), Session, DataManager.Save.Dungeon));

    /// <summary>Equips the trial gun of a resumed run again, without counting another trial.</summary>
    protected override Task LoadLastSave()
    {
        if (Trials.LentGun is { } gun)
        {
            Logger.Log($"Weapon last save: {gun.IdNum}");
            ChangeGun(gun);
        }

        return base.LoadLastSave();
    }

    protected override Task OnStartBattle() => AnnounceStage();

    protected override void OnCollectRewardEndStage()
    {
        foreach (LootParams reward in StageList.GetStage(Stage).RewardStage ?? [])
        {
            AddStageLoot(reward);
            BattleAnalytics.TrackEarned(reward, BattleSession.Mode, Stage + 1);
        }
    }

    protected override void EndGame(EBattleResult result)
    {
        BattleOutcome outcome = BattleSettlement.Settle(this, result);
        if (outcome.IsDungeonWon)
            Messenger.Broadcast(EventKey.Action_ClearNewDungeon, outcome.Dungeon + 1);
        Messenger.Broadcast(EventKey.Action_ClearDungeon);
        PanelManager.Create<UIBattleEndGamePanel>().Show(outcome);
    }

    /// <summary>The point is a child of the map, so it goes with the room. A hero without a template gets no point.</summary>
    private void PlaceTrialPoint(TrialOffer offer)
    {
        Templates templates = Host.Current.Templates;
        if (LevelBuilder.CurrentMap is not { } map || map.GetPoint(ESpawnPoint.P0) is not { } place)
            return;

        if (offer.Gun != null)
            Place(AddressableName.TrialGunPoint).Get<TrialGunPoint>().SetUp(this, offer.Gun);
        else if (offer.Hero != EHero.None && templates.Has(HeroTemplates.AddressOf(offer.Hero)))
            Place(HeroTrialPoint.Address).Get<HeroTrialPoint>().Prepare(this, offer.Hero);

        SceneObject Place(string address)
        {
            SceneObject point = map.Object.Add(templates.Create(address));
            point.Teleport(place.Position);
            return point;
        }
    }
}
