using Game.Data;

namespace Game.Meta;

/// <summary>The counts and ad allowances of all kinds of chest.</summary>
public sealed class ChestsSave() : BaseDatasave("Chest")
{
    public Dictionary<EChest, ChestBaseSave> Saves { get; set; } = Enum.GetValues<EChest>()
        .ToDictionary(static kind => kind, static kind => new ChestBaseSave { Type = kind, AdLimit = Table.Get(kind)?.MaxRewardDay ?? 0 });

    private static ChestTable Table => Host.Current.Get<ChestTable>();

    /// <summary>A kind of chest that is missing from the save gets its first ad on the next day.</summary>
    public override void Fix()
    {
        foreach (EChest kind in Enum.GetValues<EChest>())
        {
            ChestBaseSave save = Saves[kind] = Saves.GetValueOrDefault(kind) ?? new ChestBaseSave { Type = kind };
            save.OpenCount = Math.Max(0, save.OpenCount);
            save.AdLimit = Math.Max(ChestEntity.None, save.AdLimit);
        }
    }

    public override void NextDay()
    {
        foreach (ChestEntity chest in Table.Rows)
            Saves[chest.Type].AdLimit = chest.MaxRewardDay;
    }

    protected internal override void Complete() => Fix();
}
