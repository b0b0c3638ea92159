using System.Numerics;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild's log. The subscription also reports the existing entries, so no separate read is needed.</summary>
public sealed class UIGuildActivityMessagesView : Plate
{
    private static readonly string[] Icons = ["features/Guild", "guild-icons/members", "guild-icons/boot", "guild-icons/door", "guild-icons/cup"];

    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly List<(string Icon, string Text)> guildLogList = [];
    private readonly ScrollList<(string Icon, string Text)> scrollView;
    private readonly string guildId;
    private bool hasNew;

    public UIGuildActivityMessagesView(string guildId) : base("guild-hall/scroll")
    {
        this.guildId = guildId;
        Size = new Vector2(520, 850);
        scrollView = new ScrollList<(string Icon, string Text)>
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(58, 150, 50, 84),
            Items = () => guildLogList,
            ReusedRow = static slot => new Row
            {
                Height = 84,
                Spacing = 14,
                Children =
                [
                    new Image { Sprite = () => slot.Item.Icon, Size = new Vector2(52) },
                    new Label { Text = () => slot.Item.Text, IsPlain = true, Style = UIGuildKit.InkBody, Wraps = true, Grow = 1, Height = 76, TextAlign = UIGuildKit.Left },
                ],
            },
        };

        // Every log begins with the founding of the guild, so an empty list is still loading.
        Children =
        [
            new Label { Key = "Guild/Title_Log", Style = UIGuildKit.Ink with { Size = 42 }, Anchor = Anchor.Top, At = new Vector2(0, -84) },
            scrollView,
            UIGuildKit.Spinner(() => guildLogList.Count == 0 && guilds.IsOnline),
        ];
    }

    public int Count => guildLogList.Count;

    /// <summary>Empty for an unknown entry type, and unless the entry has one or two names.</summary>
    public static string TextOf(GuildLog entry) => Enum.IsDefined(entry.Type) && entry.Context.Count is 1 or 2
        ? LocalizeText.GetLocalize($"Guild/Log_{entry.Type}", entry.Context[0], entry.Context.ElementAtOrDefault(1))
        : "";

    protected override void OnEnabled()
    {
        guildLogList.Clear();
        if (guildId != "")
            guilds.GuildLogService.SubscribeUpdateLog(guildId, Added);
    }

    protected override void OnDisabled()
    {
        if (guildId != "")
            guilds.GuildLogService.UnsubscribeUpdateLog(guildId, Added);
    }

    protected override void OnUpdate(float delta)
    {
        if (!hasNew)
            return;

        hasNew = false;
        scrollView.ScrollTo(guildLogList.Count - 1);
    }

    private void Added(GuildSnapshot snapshot)
    {
        if (snapshot.As<GuildLog>() is not { } entry)
            return;

        guildLogList.Add((Icons.ElementAtOrDefault((int)entry.Type) ?? "", TextOf(entry)));
        hasNew = true;
    }
}
