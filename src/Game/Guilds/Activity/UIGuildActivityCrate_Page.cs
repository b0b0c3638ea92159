using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The week's crates on a progress bar, drawn as a rope, that the guild's points fill.</summary>
public sealed class UIGuildActivityCrate_Page : UIContentTab
{
    private readonly GuildActivityCrateTable table = Host.Current.Get<GuildActivityCrateTable>();
    private readonly UIGuildActivityCrate_Item[] items;
    private readonly ScrollView scrollView;
    private readonly Func<Guild> guild;

    public UIGuildActivityCrate_Page(Func<Guild> guild)
    {
        this.guild = guild;
        items = [.. table.Rows.Select(crate => new UIGuildActivityCrate_Item(crate, table.Get(crate.Id - 1)?.GuildPointRequire ?? 0, guild))];
        scrollView = new ScrollView
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(8, 84, 8, 12),
            IsVertical = false,
            IsHorizontal = true,
            Content = new Row { Padding = new Edges(200, 0, 30, 0), Children = items },
        };
        Add(new UIGuildAlcove("Guild/Title_Crate_Desc") { Children = [scrollView] });
    }

    /// <summary>Shows the first crate that is still locked.</summary>
    public override void Show()
    {
        base.Show();
        Delay(0, () => scrollView.Offset = scrollView.Clamped(scrollView.MiddleOf(items[Math.Min(table.CountUnlocked(guild()), items.Length - 1)]) - scrollView.ViewSize / 2));
    }
}
