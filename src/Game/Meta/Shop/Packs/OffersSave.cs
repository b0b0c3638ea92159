using Game.Data;

namespace Game.Meta;

/// <summary>A purchase record for every gem pack, gold pack and world pack.</summary>
public sealed class OffersSave : BaseDatasave
{
    public OffersSave()
        : base("Offer") => AddMissingRecords();

    public OfferSave GemSave { get; set; } = new();

    public OfferSave GoldSave { get; set; } = new();

    public OfferSave OfferDungeon { get; set; } = new();

    public override void Fix() => AddMissingRecords();

    /// <summary>A purchase from an earlier session can be delivered before <see cref="Fix"/>.</summary>
    protected internal override void Complete() => AddMissingRecords();

    private void AddMissingRecords()
    {
        GemSave.AddMissing(Host.Current.Get<OfferGemTable>().Rows.Select(static pack => pack.Id));
        GoldSave.AddMissing(Host.Current.Get<OfferGoldTable>().Rows.Select(static pack => pack.Id));
        OfferDungeon.AddMissing(Host.Current.Get<OfferDungeonTable>().Rows.Select(static pack => pack.Id));
    }
}
