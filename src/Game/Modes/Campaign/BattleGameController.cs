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
        if (Stage > 0 || Session.IsTriedHero || Session.IsTryGun)
            return;

        TrialOffer offer = Trials.BeginRun();
        if (offer.Gun != null)
            HandleWeaponTrial(offer.Gun);
        else if (offer.Hero != EHero.None)
            HandleHeroTrial(offer.Hero);
    }

    protected override void LoadMap() =>
        SetGameplayData(new GameplayData(DataManager.Base.Dungeon.GetDungeon(Session.CurrentDungeon), Session, DataManager.Save.Dungeon));

    /// <summary>Equips the trial gun of a resumed run again, without counting another trial.</summary>
    protected override Task LoadLastSave()
    {
        LoadLastWeapon();
        return base.LoadLastSave();
    }

    protected override Task OnStartBattle()
    {
        // Who has fought in a world needs no presentation of it.
        DataManager.Save.Dungeon.ShowAnimDungeon(Session.CurrentDungeon);
        return AnnounceStage();
    }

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

    private void LoadLastWeapon()
    {
        if (Trials.LentGun is not { } gun)
            return;

        Logger.Log($"Weapon last save: {gun.IdNum}");
        ChangeGun(gun);
    }

    private void HandleWeaponTrial(EquipmentEntity gun) => PlaceTrialPoint(AddressableName.TrialGunPoint)?.Get<TrialGunPoint>().SetUp(this, gun);

    /// <summary>A hero without a template gets no point.</summary>
    private void HandleHeroTrial(EHero hero)
    {
        if (Host.Current.Templates.Has(HeroTemplates.AddressOf(hero)))
            PlaceTrialPoint(HeroTrialPoint.Address)?.Get<HeroTrialPoint>().Prepare(this, hero);
    }

    /// <summary>The point is a child of the map, so it goes with the room.</summary>
    private SceneObject? PlaceTrialPoint(string address)
    {
        if (LevelBuilder.CurrentMap is not { } map || map.GetPoint(ESpawnPoint.P0) is not { } place)
            return null;

        SceneObject point = map.Object.Add(Host.Current.Templates.Create(address));
        point.Teleport(place.Position);
        return point;
    }
}
