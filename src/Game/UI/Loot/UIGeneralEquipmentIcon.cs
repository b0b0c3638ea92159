using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// The icon of an item, with its level and type. When bound to a run-time item, it always shows the item's current
/// level and rarity.
/// </summary>
public sealed class UIGeneralEquipmentIcon : UIGeneralBaseIcon
{
    /// <summary>The width of the picture relative to the slot.</summary>
    private const float PictureShare = 0.74f;

    private const string AnyKind = "-1";

    private static readonly string[] Tags = [.. Enum.GetNames<ERarity>().Select(static rarity => $"{rarity}_Type")];
    private static readonly Color Shade = Color.Hex("14102A").WithAlpha(0.62f);

    private EquipmentData? equipmentData;
    private float pictureSize = 1;

    public UIGeneralEquipmentIcon()
    {
        Anchor = Anchor.Fill;
        Children =
        [
            new Label { Text = () => Level > 0 ? (Phrase)$"Lvl {Level}" : "", Style = TextStyle.Number with { Size = 22 }, Anchor = Anchor.BottomRight, Margin = new Edges(4, 0, 10, 12) },
            new Label
            {
                Text = () => equipmentData is { ValueLoot: > 1 } ? (Phrase)$"x{equipmentData.ValueLoot.AsScore()}" : "",
                Style = TextStyle.Number with { Size = 26 },
                Anchor = Anchor.TopRight,
                Margin = new Edges(36, 6, 9, 0),
            },
        ];
    }

    /// <summary>The bound item, or null when the icon shows a reward.</summary>
    public EquippableItem? Item { get; private set; }

    public override ILootData? Data => Item is { } item ? new EquipmentData(item.Id, item.EquipmentRarity, item.ItemLevel) : equipmentData;

    public override Sprite? Picture => (Item?.Id ?? equipmentData?.IdString) is { } id ? ResourcesLoader.GetSprite(AtlasName.Equipment, id) : null;

    public override ERarity? Rarity => Item?.EquipmentRarity ?? equipmentData?.Rarity;

    public bool IsLocked { get; private set; }

    public bool IsPicked { get; private set; }

    /// <summary>Whether to mark an item that a hero wears, for lists that mix these with others.</summary>
    public bool MarksWorn { get; set; }

    private int Level => Item?.ItemLevel ?? equipmentData?.Level ?? 0;

    private Sprite? Kind => equipmentData is { IsRandomType: true, EquipmentEntity: null }
        ? ResourcesLoader.GetSprite(AtlasName.EquipmentType, AnyKind)
        : ResourcesLoader.GetSprite(AtlasName.EquipmentType, Item?.EquipmentType ?? equipmentData!.Type);

    /// <summary>Binds a run-time item. The icon is neither locked nor picked.</summary>
    public UIGeneralEquipmentIcon Init(EquippableItem item)
    {
        (Item, equipmentData, IsLocked, IsPicked) = (item, null, false, false);
        return this;
    }

    /// <summary>Shows an equipment reward. Other kinds leave the icon empty.</summary>
    public override void SetData(ILootData data)
    {
        base.SetData(data);
        (Item, equipmentData) = (null, data as EquipmentData);
    }

    /// <summary>A locked item is darkened and has a padlock.</summary>
    public void SetLocked(bool isLocked) => IsLocked = isLocked;

    /// <summary>A picked item is darkened and has a check mark.</summary>
    public void SetPicked(bool isPicked) => IsPicked = isPicked;

    public override void SetSizeImage(float size) => pictureSize = size;

    protected override void Draw(Batch batch)
    {
        if (Rarity is not { } rarity)
            return;

        Bounds area = DrawnArea;
        float width = area.Size.X;
        DrawSprite(batch, Picture, area.Centre, width * PictureShare * pictureSize);

        Vector2 corner = new Vector2(area.Left, area.Top) + new Vector2(0.15f, -0.165f) * width;
        DrawSprite(batch, ResourcesLoader.GetSprite(AtlasName.EquipmentRarity, Tags[(int)rarity]), corner, width * 0.34f);
        DrawSprite(batch, Kind, corner, width * 0.22f);
        if (MarksWorn && Item is { IsEquipped: true })
            DrawSprite(batch, Sprites.Get("ui-kit-4/check"), new Vector2(area.Left, area.Bottom) + new Vector2(0.17f, 0.2f) * width, width * 0.3f);
    }

    protected override void DrawOver(Batch batch)
    {
        if (!IsLocked && !IsPicked)
            return;

        Bounds area = DrawnArea;
        batch.NineSlice(Sprites.Get("gear/tile.cover"), Matrix3x2.Identity, area.GrownBy(2), Shade);
        DrawSprite(batch, Sprites.Get(IsPicked ? "ui-kit-4/check" : "features-2/lock"), area.Centre, area.Size.X * (IsPicked ? 0.46f : 0.34f));
    }

    private static void DrawSprite(Batch batch, Sprite? sprite, Vector2 centre, float width)
    {
        if (sprite != null)
            batch.Image(sprite, Matrix3x2.Identity, Bounds.Around(centre, sprite.BoxSize * (width / sprite.BoxSize.X)), Color.White);
    }
}
