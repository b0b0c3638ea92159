using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The rules of the tower outside a battle: which floors are open, the wishlist, and starting a floor. Floors are counted from 0.</summary>
public sealed class TowerService(TowerGameSaves progress, TowerSessionSave session, TowerDungeonTable table, BuffTable cards, PlayerContext player, LevelStarter levels) : Service
{
    private readonly Dictionary<ChallengeData, ChallengeData> playable = [];

    public int FloorCount => table.Floors.Stages.Count;

    public int PassedCount => Math.Min(progress.CurrentTower, FloorCount);

    /// <summary>The floor to play next; the top one when all are passed.</summary>
    public int PresentFloor => Math.Max(Math.Min(progress.CurrentTower, FloorCount - 1), 0);

    public IReadOnlyList<EBuff> Wishlist => progress.WishlistBuff;

    public bool CanPick => Wishlist.Count < TowerGameSaves.WishlistSize;

    public int ResetsLeft => progress.ResetBuffCardAvailable;

    public bool IsPassedTower(int floor) => floor < progress.CurrentTower;

    public bool IsCurrentTower(int floor) => floor == progress.CurrentTower;

    public bool IsClosedTower(int floor) => floor > progress.CurrentTower;

    public int LevelOf(EBuff card) => progress.GetLevelBuff(card);

    public IReadOnlyList<LootParams> RewardsOf(int floor) => table.Floors.GetStage(floor).RewardStage ?? [];

    /// <summary>A floor whose challenge is faulty is played as Normal, with one line in the log.</summary>
    public ChallengeData ChallengeOf(int floor)
    {
        ChallengeData written = table.GetChallenge(floor);
        if (!playable.TryGetValue(written, out ChallengeData? played))
            playable[written] = played = Validate(written);
        return played;
    }

    /// <summary>
    /// The cards for one pick, in random order. They are drawn once, so that leaving or a restart offers the same again. The
    /// wishlist is treated as the cards that the hero already has.
    /// </summary>
    public List<BuffEntity> DrawOffer(int amount)
    {
        if (progress.OpenOffer.Count == amount && progress.OpenOffer.TrueForAll(cards.Has))
            return [.. progress.OpenOffer.Select(cards.Require)];

        PlayerData own = player.PlayerData;
        CardUser hero = CardUser.Of(own.HeroCurrent, own.EquipmentHandler, own.Stats, GameMode.Tower, isHealed: false);
        List<BuffEntity> offer = cards.GetBuffsTowerMode(amount, EPickBuffType.Normal, hero, progress.WishlistBuff);
        Dice.Shuffle(offer);
        progress.OpenOffer = [.. offer.Select(static card => card.Type)];
        progress.Save();
        return offer;
    }

    public void Pick(EBuff card)
    {
        if (CanPick)
            progress.AddBuffWishlist(card);
    }

    /// <summary>To be called when the ad has been watched.</summary>
    public void ResetWishlist()
    {
        if (ResetsLeft > 0 && Wishlist.Count > 0)
            progress.ResetBuff();
    }

    /// <summary>False for a locked floor, and while a battle is being started.</summary>
    public bool Play(int floor) => floor >= 0 && floor < FloorCount && !IsClosedTower(floor) && Start(floor);

    /// <summary>Starts a floor, locked or not. Whatever an interrupted battle has left in the run save is cleared first.</summary>
    public bool Start(int floor)
    {
        if (!levels.CanStart(GameMode.Tower))
            return false;

        session.Clear();
        session.JoinStage(floor);
        levels.StartLevel(GameMode.Tower, 0);
        return true;
    }

    /// <summary>Records a won floor. Winning a passed one again changes nothing.</summary>
    public void Pass(int floor)
    {
        if (IsPassedTower(floor))
            return;

        progress.CurrentTower++;
        progress.Save();
    }

    private ChallengeData Validate(ChallengeData written)
    {
        if (table.FindProblem(written.Tower, Sprites.Has) is not { } problem)
            return written;

        Logger.LogWarning($"[Tower] Floor {written.Tower + 1} is played as Normal: {problem}.");
        return new ChallengeData(nameof(EChallenge.Normal), written.Tower);
    }
}
