using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Guilds;

/// <summary>The card of one guild event: its boss, the elements that counter it, today's plays, and the button that opens the hero selection.</summary>
public sealed class UIGuildEventItem : Widget
{
    private const float InnerWidth = 500;
    private static readonly Vector2 ViewSize = new(InnerWidth, 300);

    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly FilledText attempts = new("Guild/Title_AttemptAvailable");

    public UIGuildEventItem(GuildEventItem item)
    {
        EventGuildData = item;
        Name = $"GuildEvent{item.Id}";
        Size = new Vector2(552, 736);
        Children =
        [
            new Plate(Kit.Panel) { Anchor = Anchor.Fill, Margin = new Edges(0, 22, 0, 0) },
            new Column
            {
                Anchor = Anchor.Top,
                At = new Vector2(0, -48),
                Spacing = 10,
                Children =
                [
                    View(),
                    new Label { Key = $"Guild/Title_GuildEvent_Desc_{item.Id}", Style = TextStyle.Body with { Size = 23 }, Wraps = true, Size = new Vector2(InnerWidth, 62) },
                    Counter(),
                    new UIGuildEventItem_HeroSelectPlaceHolder(item) { Width = InnerWidth },
                    PlayRow(),
                ],
            },
            new UIHeader { Title = $"Guild/Title_GuildEvent_{item.Id}", Anchor = Anchor.Top, Width = 480, At = new Vector2(0, 26), LocalScale = new Vector2(0.9f) },
        ];
    }

    public GuildEventItem EventGuildData { get; }

    private int PlaysLeft => EventGuildData.PlaysLeft(guilds.OwnGuild?.GuildMembers.Count ?? 0);

    private Widget View() => new()
    {
        Size = ViewSize,
        Children =
        [
            new Image($"guild-events/view.{EventGuildData.Id}") { Size = ViewSize },
            new Image("guild-events/shutter") { Name = "Shutter", Size = ViewSize, IsShown = () => !EventGuildData.IsActive },
            new Plate(Kit.Pill)
            {
                Anchor = Anchor.BottomRight,
                At = new Vector2(-10, 10),
                Height = 40,
                Children = [new Label { Name = "Time", Text = TimeText, Style = TextStyle.Small with { Size = 22 }, Margin = new Edges(16, 0) }],
            },
        ],
    };

    private Phrase TimeText() =>
        $"{LocalizeText.GetLocalize(EventGuildData.IsActive ? "Common/Title_EndIn" : "Common/Title_StartIn")}{EventGuildData.TimeRemaining.AsCountdown(isLowerCase: true)}";

    /// <summary>The stone of each element that counters the boss, the suggested one first.</summary>
    private Row Counter()
    {
        float bonus = new ValueConfigSearch("[GuildEvent]AddDamageWhenCounterHero", 0.3f).FloatValue;
        string text = LocalizeText.GetLocalize("Guild/Title_SuggestHero", MathF.Round(bonus * 100));
        Row row = new() { Height = 56, Spacing = 8 };
        foreach (EHeroElement element in EventGuildData.Config.HeroCounter)
        {
            if (DataManager.Base.Hero.Rows.FirstOrDefault(hero => hero.Element == element) is { } hero)
                row.Add(new Image { Size = new Vector2(56) }).Show(ResourcesLoader.GetSprite(AtlasName.Resources, hero.StoneResource));
        }

        row.Add(new Label { Text = () => text, Style = TextStyle.Label with { Size = 26, Color = Kit.Good }, MaxWidth = 370 });
        return row;
    }

    private Row PlayRow() => new()
    {
        Size = new Vector2(InnerWidth, 100),
        Children =
        [
            new Label { Name = "PlaysLeft", Text = () => attempts.With(PlaysLeft), Style = TextStyle.Label with { Size = 28 }, Size = new Vector2(240, 60) },
            new UIBaseButton
            {
                Name = $"ButtonPlayEvent{EventGuildData.Id}",
                Look = ButtonLook.Primary,
                Key = "Event/Play",
                Width = 260,
                IsDefault = true,
                IsEnabled = () => EventGuildData.IsActive && PlaysLeft > 0,
                WhyNot = () => EventGuildData.IsActive ? "GuildEvent/NoPlaysLeft" : "GuildEvent/Asleep",
                Clicked = () => PanelManager.Create<UIGuildEventHeroBorrowPanel>().Show(EventGuildData),
            },
        ],
    };
}
