/*
 * Builds the layout in the constructor and fills it in Show(int), which sets the world, its
 * backdrop, picture, boss portraits and cards before it opens the panel. The title, the card
 * section and the button read their values through functions, so they follow dungeonId, the card
 * list and canClose as these change. Opening darkens the map of the home screen, and leaving has
 * the home screen present its bosses. Show(int) adds portraits and a backdrop without removing
 * earlier ones, so it expects a new panel for each presentation.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Game.Home;

/// <summary>Presents a world that the player has just reached, with its bosses and its new cards.</summary>
public sealed class UINewDungeonPanel : Panel
{
    /// <summary>The panel cannot be closed for this long, so that a late tap does not remove it unseen.</summary>
    private const float SecondsUntilClose = 1;

    private readonly Row bosses = new() { Spacing = 30 };
    private readonly Image gate = new() { Size = new Vector2(400) };
    private readonly UINewBuffList buffCardHolder = new();
    private int dungeonId;
    private bool canClose;

    public UINewDungeonPanel() => Content = new Overlay
    {
        Anchor = Anchor.Fill,
        Children =
        [
            new UIScrollBackground("ui-kit-4/boss.mask")
            {
                Margin = new Edges(-400), offsetScroll = new Vector2(0.04f, -0.06f), Tint = Color.White.WithAlpha(0.03f), Components = [new UITweenFadeMove()],
            },
            new Column
            {
                Spacing = 26,
                Components = [new UITweenScale { FromScale = new Vector2(0.7f), IsFading = true }],
                Children =
                [
                    // Before the ribbon, so that the light does not lie over its letters.
                    new Widget
                    {
                        // Without a size the light takes no room in the column, and the bottom
                        // margin of -26 cancels the column's spacing of 26, so the ribbon is not
                        // pushed down.
                        Size = Vector2.Zero,
                        Margin = new Edges(0, 0, 0, -26),
                        Children =
                        [
                            new Image(Kit.Rays) { Size = new Vector2(820), At = new Vector2(-385, -344), Alpha = 0.55f, Components = [new Spinner { DegreesPerSecond = 8 }] },
                            new Image(Kit.Glow) { Size = new Vector2(700), At = new Vector2(-385, -344), IsGlow = true, Alpha = 0.5f },
                        ],
                    },
                    new UIRibbon { Key = "Common/Title_New_Dungeon", MinWidth = 760 },
                    new Row
                    {
                        Spacing = 90,
                        Children =
                        [
                            new Widget { Size = new Vector2(400), Children = [gate] },
                            new Column
                            {
                                Spacing = 34,
                                Children = [new UIHeader { Width = 680, TitleText = () => LocalizeText.GetLocalize($"Dungeon/Dungeon_{dungeonId + 1}") }, bosses],
                            },
                        ],
                    },
                    new Column
                    {
                        Spacing = 10,
                        IsShown = () => buffCardHolder.Items.Count > 0,
                        Children = [new Label { Key = "Common/Title_New_Cards", Style = TextStyle.Title }, buffCardHolder],
                    },
                    new UIBaseButton { Name = "ButtonNewDungeon", Look = ButtonLook.Primary, Key = "Common/OK", IsDefault = true, MinWidth = 260, IsEnabled = () => canClose, Clicked = Close },
                ],
            },
        ],
    };

    public void Show(int dungeon)
    {
        dungeonId = dungeon;
        // Index 0 puts the backdrop before the content that the constructor has set, so that it
        // lies behind it.
        Add(new UIWorldBackdrop(Backdrop.WorldOf(dungeon)), index: 0);
        buffCardHolder.Show(dungeon);
        // Icons count from 1 and worlds from 0, so world 0 shows icon 1.
        gate.Show(ResourcesLoader.GetSprite(AtlasName.DungeonIcon, dungeon + 1));
        // A world without an entry in the table gets no portraits, and the rest of the panel still
        // opens.
        foreach (DungeonWorldStageEntity stage in DataManager.Base.DungeonWorld.Get(dungeon)?.Stages ?? [])
            bosses.Add(Portrait(stage));

        // This is null when there is no home screen to be found, and the calls on it below are
        // then skipped.
        UIMainMenuPanel? home = PanelManager.Instance?.GetPanel<UIMainMenuPanel>();
        Show();
        home?.DarkenMap();
        Delay(SecondsUntilClose, () => canClose = true);
        // The home screen has to brighten again, even if the panel is removed without being closed.
        WhenLeft(() => home?.PresentBosses());
    }

    /// <summary>
    /// An early call is dropped and not remembered, so the player has to close again after the
    /// delay. The same flag keeps the button disabled until then.
    /// </summary>
    public override void Close()
    {
        if (canClose)
            base.Close();
    }

    private static Plate Portrait(DungeonWorldStageEntity stage)
    {
        Image avatar = new() { Size = new Vector2(122) };
        avatar.Show(UIDungeonWorldStageItem.AvatarOf(stage.Dungeon, stage.Index));
        return new Plate("ui-kit-4/ring.on") { Size = new Vector2(160), Children = [avatar] };
    }
}
