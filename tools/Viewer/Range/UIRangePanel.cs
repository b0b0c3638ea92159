/*
 * Builds a window of picture grids for hero, weapon, clothes and rarity beside a sheet of the
 * hero's values. A click goes through Change, which alters the RangeOutfit kept by the
 * RangeController and then dresses the hero from it. The pictures ask the outfit whether they are
 * chosen when they are drawn, so no grid has to be rebuilt after a click. Further buttons lead to
 * the cards and enemy panels.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Viewer;

/// <summary>Changes the hero, all six slots and their rarity on the range, and shows what comes of it. Time stands meanwhile.</summary>
public sealed class UIRangePanel : Panel
{
    public const string Title = "Shooting range";

    private const float ChoiceSize = 76;

    /// <summary>
    /// The order here is the order of the pictures in the shared grid. The main weapon is left out
    /// because it has a grid of its own.
    /// </summary>
    private static readonly EEquipment[] Clothes = [EEquipment.Drone, EEquipment.Armor, EEquipment.Helmet, EEquipment.Boot, EEquipment.Necklace];

    private readonly RangeController range;
    /// <summary>
    /// Taken before the constructor's body runs. The cards panel takes no hold of its own and is
    /// opened without closing this one.
    /// </summary>
    private readonly IDisposable pause = Pause.Hold();

    public UIRangePanel(GameController controller)
    {
        // Throws if the controller is not the range's own.
        range = (RangeController)controller;
        Content = new UIWindow
        {
            TitleText = () => Title,
            HasClose = true,
            Body = new Row
            {
                Spacing = 40,
                Children =
                [
                    new Column
                    {
                        Spacing = 14,
                        Children =
                        [
                            Choices(HeroChoices()),
                            Choices(ItemChoices(EEquipment.MainWeapon)),
                            Choices(Clothes.SelectMany(ItemChoices)),
                            Choices(RarityChoices()),
                        ],
                    },
                    new Column
                    {
                        Spacing = 24,
                        Children =
                        [
                            new RangeSheet(() => range.GetMainActor()),
                            new Row
                            {
                                Spacing = Kit.Gap,
                                Children =
                                [
                                    new UIBaseButton { Name = "ButtonCards", Key = "Pause/Cards", MinWidth = 260, Clicked = () => PanelManager.Create(new UIRangeCardsPanel(range)).Show() },
                                    new UIBaseButton { Name = "ButtonEnemies", Text = () => "Enemies", MinWidth = 260, Clicked = OpenEnemies },
                                    new UIBaseButton { Key = "Common/Resume", Look = ButtonLook.Primary, MinWidth = 260, Clicked = Close },
                                ],
                            },
                        ],
                    },
                ],
            },
        };
        // Ends the hold when the panel is left, so that time runs on.
        WhenLeft(pause.Dispose);
    }

    private RangeOutfit Outfit => range.Outfit;

    /// <summary>
    /// Runs the lazy queries once and keeps their widgets. Ten cells of 76 with nine gaps of 6 make
    /// a row 814 wide.
    /// </summary>
    private static Grid Choices(IEnumerable<Widget> choices) => new()
    {
        Columns = 10,
        Cell = new Vector2(ChoiceSize),
        Spacing = new Vector2(6),
        Children = [.. choices],
    };

    private IEnumerable<Widget> HeroChoices() =>
        from hero in EnumCollection.AllHeroes
        select new RangeChoice(ResourcesLoader.GetSprite(AtlasName.Hero, hero), ChoiceSize)
        {
            // Compares with the outfit on each call rather than storing a flag, so picking one
            // hero also takes the frame from the last.
            IsChosen = () => Outfit.Hero == hero,
            Clicked = () => Change(() => Outfit.Hero = hero),
        };

    /// <summary>
    /// Gives one picture for each equipment row of the wanted type, in table order, and nothing for
    /// a type without rows.
    /// </summary>
    private IEnumerable<Widget> ItemChoices(EEquipment type) =>
        from item in DataManager.Base.Equipment.Rows
        where item.Type == type
        select new RangeChoice(ResourcesLoader.GetSprite(AtlasName.Equipment, item.Id), ChoiceSize)
        {
            Name = item.Id,
            IsChosen = () => Outfit.Wears(item),
            Clicked = () => Change(() => Outfit.Toggle(item)),
        };

    private IEnumerable<Widget> RarityChoices() =>
        from rarity in Enum.GetValues<ERarity>()
        select new RangeChoice(Sprites.Get(UIInventorySlot.FrameOf(rarity)), ChoiceSize)
        {
            Name = $"{rarity}",
            IsChosen = () => Outfit.Rarity == rarity,
            Clicked = () => Change(() => Outfit.Rarity = rarity),
        };

    private void OpenEnemies()
    {
        // This panel can close first because the enemy panel takes its own hold on time when it is
        // built.
        Close();
        PanelManager.Create(new UIRangeEnemyPanel(range)).Show();
    }

    /// <summary>
    /// Changes to the outfit must pass through here: setting Outfit alone would leave the hero in
    /// the old clothes until the next Dress.
    /// </summary>
    private void Change(Action change)
    {
        change();
        range.Dress();
    }
}

/// <summary>A picture to pick, framed in gold while it is picked.</summary>
internal sealed class RangeChoice : UIBaseButton
{
    private readonly Sprite? picture;

    /// <summary>
    /// The default size equals the cell of the cards grid; the outfit grids pass 76 to match
    /// theirs.
    /// </summary>
    public RangeChoice(Sprite? picture, float size = 104)
    {
        this.picture = picture;
        Look = ButtonLook.None;
        Size = new Vector2(size);
        MinWidth = 0;
        Padding = 0;
    }

    public required Func<bool> IsChosen { get; init; }

    protected override void Draw(Batch batch)
    {
        // Borrows the inventory's rarity frames: Legendary marks the picked one and Common the
        // rest, whatever rarity the item has.
        Sprite frame = Sprites.Get(UIInventorySlot.FrameOf(IsChosen() ? ERarity.Legendary : ERarity.Common));
        batch.Image(frame, Matrix3x2.Identity, DrawnArea, Color.White);
        // A missing picture still leaves the frame, so the choice can be seen and clicked.
        if (picture == null)
            return;

        // Scales the longer side to 0.8 of the button and keeps the proportions. A 200 by 100
        // picture on a 76 button gets the factor 60.8 / 200 = 0.304 and is drawn 60.8 by 30.4.
        Vector2 size = picture.BoxSize * (Size.X * 0.8f / MathF.Max(picture.BoxSize.X, picture.BoxSize.Y));
        batch.Image(picture, Matrix3x2.Identity, Bounds.Around(DrawnArea.Centre, size), Color.White);
    }
}
