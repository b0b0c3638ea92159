using Game.Data;

namespace Game.Modes;

/// <summary>How far the player has climbed, the cards with which every floor begins, and today's resets of them.</summary>
public sealed class TowerGameSaves() : BaseDatasave("TowerGame")
{
    public const int WishlistSize = 5;
    public const int ResetsPerDay = 3;

    /// <summary>In the order of picking. A card that occurs twice has level 2.</summary>
    public List<EBuff> WishlistBuff { get; set; } = [];

    /// <summary>The cards on offer for the next pick. They stay until one is taken.</summary>
    public List<EBuff> OpenOffer { get; set; } = [];

    public int ResetBuffCardAvailable { get; set; } = ResetsPerDay;

    /// <summary>The index of the first floor that has not been passed.</summary>
    public int CurrentTower { get; set; }

    public bool HasBuff(EBuff buff) => WishlistBuff.Contains(buff);

    public int GetLevelBuff(EBuff buff) => WishlistBuff.Count(wish => wish == buff);

    public void AddBuffWishlist(EBuff buff)
    {
        WishlistBuff.Add(buff);
        OpenOffer = [];
        Save();
    }

    public void ResetBuff()
    {
        ResetBuffCardAvailable--;
        WishlistBuff = [];
        OpenOffer = [];
        Save();
    }

    public override void NextDay() => ResetBuffCardAvailable = ResetsPerDay;

    public override void Fix()
    {
        (int, int, int) before = (CurrentTower, ResetBuffCardAvailable, WishlistBuff.Count);
        CurrentTower = Math.Max(CurrentTower, 0);
        ResetBuffCardAvailable = Math.Max(ResetBuffCardAvailable, 0);

        // The cards of a later version are hidden by their names and stay. What is left without a row is a number that no version has written.
        WishlistBuff.RemoveAll(static buff => !buff.IsCard || !DataManager.Base.Buff.Has(buff));
        WishlistBuff.RemoveRange(Math.Min(WishlistBuff.Count, WishlistSize), Math.Max(WishlistBuff.Count - WishlistSize, 0));
        if (before != (CurrentTower, ResetBuffCardAvailable, WishlistBuff.Count))
            Save();
    }
}
