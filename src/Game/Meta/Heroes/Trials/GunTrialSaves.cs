using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>Which gun is lent to the player next, and which one is on trial. Guns are named by their numeric equipment id.</summary>
public sealed class GunTrialSaves() : BaseDatasave("GunTrial")
{
    public const int NoGun = -1;

    private static readonly TimeSpan CooldownTime = TimeSpan.FromHours(24);

    private readonly ValueConfigSearch config = new("[GunTrial]Tries", "25;26;27;28;29;30;31;32;33");
    private List<int>? allGunTries;

    /// <summary>Set by the first trial and never cleared.</summary>
    [JsonPropertyName("isTried")]
    public bool IsTried { get; set; }

    public Dictionary<int, GunTrialSave> Saves { get; set; } = [];

    [JsonPropertyName("tryCount")]
    public int TryCount { get; set; }

    /// <summary>The position in the configured list.</summary>
    [JsonPropertyName("tryInAllGame")]
    public int TryInAllGame { get; set; }

    /// <summary>The one trial without an ad has been used.</summary>
    [JsonPropertyName("isFreeGunForFirstTime")]
    public bool IsFreeGunForFirstTime { get; set; }

    /// <summary>Stays recommended until it is tried or owned.</summary>
    [JsonPropertyName("newGunRecommend")]
    public int NewGunRecommend { get; set; } = NoGun;

    /// <summary>The gun that the player equipped last.</summary>
    [JsonPropertyName("weapon")]
    public int Weapon { get; set; }

    /// <summary>The gun on trial in the current run.</summary>
    [JsonPropertyName("tryWeaponCurrent")]
    public int TryWeaponCurrent { get; set; } = NoGun;

    private List<int> Order => allGunTries ??= ReadOrder();

    /// <summary>The row of a gun, or null when the number names no gun.</summary>
    public static EquipmentEntity? FindGun(int gun) => DataManager.Base.Equipment.GetEntity(gun) is { Type: EEquipment.MainWeapon } row ? row : null;

    public bool CanTryGun() => DataManager.Features.IsTutorialOpen?.Invoke() != true && GetRecommendGun() != NoGun;

    /// <summary>The gun that the next trial lends, or <see cref="NoGun"/>. Changes nothing.</summary>
    public int GetRecommendGun() => CanLend(NewGunRecommend) ? NewGunRecommend : NextPosition() is >= 0 and var next ? Order[next] : NoGun;

    /// <summary>Called when a run begins: fixes the recommendation. A list that has run out starts again with the following run.</summary>
    public void MoveOn()
    {
        DropEndedRecords();
        if (!CanLend(NewGunRecommend))
            (NewGunRecommend, TryInAllGame) = (GetRecommendGun(), Math.Max(NextPosition(), 0));
        Save();
    }

    public void SetTried(int gun)
    {
        if (gun == NoGun)
            return;

        (TryWeaponCurrent, IsTried, NewGunRecommend) = (gun, true, NoGun);
        TryCount++;
        TryInAllGame++;
        Saves.TryAdd(gun, new GunTrialSave { GunId = gun, TimeEndBundle = UtcClock.Now + CooldownTime });
        Save();
    }

    public void FreeFirstTime()
    {
        IsFreeGunForFirstTime = true;
        Save();
    }

    public void SetTryWeapon(int weapon)
    {
        TryWeaponCurrent = weapon;
        Save();
    }

    public void SetPickWeapon(EquippableItem item)
    {
        if (item.EquipmentType != EEquipment.MainWeapon)
            return;

        Weapon = item.EquipmentEntity.IdNum;
        Save();
    }

    /// <summary>Takes back a lent gun whose run can no longer be resumed.</summary>
    public override void Fix()
    {
        allGunTries = null;
        if (DropEndedRecords())
            Save();
        if (TryWeaponCurrent != NoGun && !DataManager.Save.DungeonSession.IsPlaying)
            SetTryWeapon(NoGun);
    }

    private static bool CanLend(int gun) => FindGun(gun) != null && !DataManager.Save.Inventory.HasEquipment(gun);

    private int NextPosition() => Order.FindIndex(Math.Clamp(TryInAllGame, 0, Order.Count), CanLend);

    private bool DropEndedRecords() => Saves.Where(static record => record.Value.IsEnd).ToList().Count(record => Saves.Remove(record.Key)) > 0;

    private List<int> ReadOrder()
    {
        List<int> order = [];
        foreach (string entry in config.StringValue.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            order.Add(int.TryParse(entry, out int gun) ? gun : 0);
            if (FindGun(order[^1]) == null)
                Logger.LogWarningOnce($"[{Key}] \"{entry}\" in the trial list is no gun and is skipped.");
        }

        return order;
    }
}
