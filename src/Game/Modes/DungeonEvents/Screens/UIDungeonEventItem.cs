/*
 * Draws the card of one resource dungeon and starts its plays through the service. The constructor
 * builds all widgets once; what changes later is passed to them as functions that read the event's
 * record when called. Three conditions on the plays left decide which picture, caption and button
 * are shown, and exactly one of them holds at any time. The card itself never changes a count,
 * since the service does that when a play starts.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// The card of one resource dungeon: a view into it with its loot in front. It offers one way to play at a time, first the
/// free plays, then those for an ad; after that a shutter closes the view.
/// </summary>
public sealed class UIDungeonEventItem : Widget
{
    private const float ButtonWidth = 360;

    private static readonly Vector2 ViewSize = new(440, 520);

    private readonly DungeonEventService dungeons;
    private readonly int stageCount;

    public UIDungeonEventItem(DungeonEventService dungeons, EDungeonEvent type)
    {
        (this.dungeons, Type) = (dungeons, type);
        // Dungeon 0 stands for every level, because the battle loads its stages from there
        // whatever level is played.
        stageCount = DataManager.Base.DungeonEventTables[type].GetDungeon(0).Stages.Count;
        Name = $"Event{type}";
        Size = new Vector2(496, 850);
        Children =
        [
            new Plate(Kit.Panel) { Anchor = Anchor.Fill, Margin = new Edges(0, 30, 0, 0) },
            View(),
            new UIHeader { Title = $"Common/DungeonEvent_Title_{type}", Anchor = Anchor.Top, Width = 470, At = new Vector2(0, 16) },
            Shield(),
            new Column { Anchor = Anchor.Bottom, Margin = new Edges(0, 0, 0, 34), Spacing = 10, Children = [Prize(), Counter(), Buttons()] },
        ];
    }

    public EDungeonEvent Type { get; }

    /// <summary>
    /// Looked up at each use, so the card keeps no count of its own that could go stale.
    /// </summary>
    private DungeonEventSave Save => dungeons.SaveOf(Type);

    private bool HasFreePlay => Save.FreeLeftDay > 0;

    /// <summary>
    /// Ad plays count only once the free ones are used up. With 1 free and 2 ad plays left this is
    /// false; with 0 and 2 it is true.
    /// </summary>
    private bool HasAdPlay => !HasFreePlay && Save.AdLeftDay > 0;

    /// <summary>
    /// True when neither kind is left. It must stay the exact opposite of the other two, or the
    /// card would show two buttons at once or none.
    /// </summary>
    private bool IsOut => !HasFreePlay && !HasAdPlay;

    /// <summary>
    /// The loot and the shutter have opposite conditions, so the shutter replaces the loot as soon
    /// as the last play is used.
    /// </summary>
    private Widget View() => new()
    {
        Anchor = Anchor.Top,
        Margin = new Edges(0, 62, 0, 0),
        Size = ViewSize,
        Children =
        [
            new Image($"DungeonEvent/BG_{Type}") { Size = ViewSize },
            new Image($"DungeonEvent/{Type}") { Anchor = Anchor.Bottom, At = new Vector2(0, -14), Size = new Vector2(460, 260), IsShown = () => !IsOut },
            new Image("DungeonEvent/shutter") { Name = "ButtonOut", Size = ViewSize, IsShown = () => IsOut },
        ],
    };

    private Image Shield()
    {
        // The text is looked up once and filled at each call. Dungeons count from 0, so the first
        // one is shown as level 1.
        FilledText level = new(LocalizeKey.CommonKey._Title_DungeonEvent_Level);
        return new Image("DungeonEvent/shield")
        {
            Anchor = Anchor.TopLeft,
            At = new Vector2(-14, -96),
            Size = new Vector2(156, 150),
            Children = [new Label { Name = "Level", Text = () => level.With(Save.NextDungeon + 1), Style = TextStyle.Button with { Size = 32 }, MaxWidth = 112, At = new Vector2(0, 2) }],
        };
    }

    /// <summary>What a win pays.</summary>
    private Plate Prize()
    {
        Image icon = new() { Size = new Vector2(60) };
        // The icon is chosen once, when the card is built, while the amount beside it is worked
        // out at each call. Without a table row the icon gets no picture and the amount is 0.
        icon.Show(Save.Config is { } row ? ResourcesLoader.GetSprite(AtlasName.Resources, row.Resource) : null);
        return new Plate(Kit.Well)
        {
            Size = new Vector2(420, 68),
            Children =
            [
                new Row
                {
                    Spacing = 12,
                    Children =
                    [
                        new Label { Key = "Event/WinPays", Style = TextStyle.Body },
                        icon,
                        new Label { Text = () => $"{PrizeAmount().AsScore()}", Style = TextStyle.Button },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// A win pays the base once and the increase for each stage: with a base of 100, an increase of
    /// 20 and 10 stages that is 100 + 10 * 20 = 300.
    /// </summary>
    private double PrizeAmount() => Save.Config is { } row ? row.Base + stageCount * row.IncreaseAmount : 0;

    private Row Counter() => new()
    {
        Height = 44,
        Spacing = 12,
        Children =
        [
            new Label { Key = "Event/FreePlays", Style = TextStyle.Body, IsShown = () => HasFreePlay },
            new Label { Key = "Event/AdPlays", Style = TextStyle.Body, IsShown = () => HasAdPlay },
            new Label { Key = "Event/NoPlays", Style = TextStyle.Body, IsShown = () => IsOut },
            new Label { Name = "PlaysLeft", Text = PlaysLeft, Style = TextStyle.Button with { Size = 32 }, Tint = Kit.Good, IsShown = () => !IsOut },
        ],
    };

    /// <summary>
    /// Shows the plays left over the daily number, for the kind that is on offer: 1 of 2 free plays
    /// gives "1/2", and once they are gone the ad plays take their place. A missing table row makes
    /// the daily number 0.
    /// </summary>
    private Phrase PlaysLeft()
    {
        (int left, int daily) = HasFreePlay ? (Save.FreeLeftDay, Save.Config?.FreePlay ?? 0) : (Save.AdLeftDay, Save.Config?.MaxAdInDay ?? 0);
        return $"{left}/{daily}";
    }

    /// <summary>
    /// The free button, the ad button and the countdown share one place, which works because their
    /// conditions exclude each other. The ad play starts from the reward callback, not from the
    /// click.
    /// </summary>
    private Widget Buttons() => new()
    {
        Size = new Vector2(ButtonWidth, 96),
        Children =
        [
            new UIBaseButton
            {
                Name = $"ButtonPlayFree{Type}",
                Look = ButtonLook.Primary,
                Key = "Event/Play",
                Sound = AddressableName.SFX_Button_Play,
                Width = ButtonWidth,
                IsShown = () => HasFreePlay,
                Clicked = () => dungeons.PlayFree(Type),
            },
            new UIAdButton
            {
                Name = $"ButtonPlayAd{Type}",
                Place = DungeonEventService.AdPlaceOf(Type),
                Key = "Event/Play",
                Width = ButtonWidth,
                IsShown = () => HasAdPlay,
                Rewarded = () => dungeons.PlayByAd(Type),
            },
            new Plate(Kit.Pill)
            {
                Size = new Vector2(ButtonWidth, 60),
                IsShown = () => IsOut,
                Children =
                [
                    new Row
                    {
                        Spacing = 12,
                        Children =
                        [
                            new Label { Key = "Event/OpensIn", Style = TextStyle.Small with { Size = 24 } },
                            new Label { Text = UntilTomorrow, Style = TextStyle.Label },
                        ],
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Counts to the next midnight of the UTC clock: at 21:30 it shows two and a half hours.
    /// </summary>
    private static Phrase UntilTomorrow() => $"{(UtcClock.Now.Date.AddDays(1) - UtcClock.Now).AsCountdown(isLowerCase: true)}";
}
