using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The week's crates on a progress bar, drawn as a rope, that the guild's points fill.</summary>
public sealed class UIGuildActivityCrate_Page : UIContentTab
{
    private readonly GuildActivityCrateTable crates = Host.Current.Get<GuildActivityCrateTable>();
    private readonly UIGuildActivityCrate_Item[] items;
    private readonly ScrollView view;
    private readonly Func<Guild> guild;

    public UIGuildActivityCrate_Page(Func<Guild> guild)
    {
        this.guild = guild;
        items = [.. crates.Rows.Select(crate => new UIGuildActivityCrate_Item(crate, crates.Get(crate.Id - 1)?.GuildPointRequire ?? 0, guild))];
        view = new ScrollView
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(8, 84, 8, 12),
            IsVertical = false,
            IsHorizontal = true,
            Content = new Row { Padding = new Edges(200, 0, 30, 0), Children = items },
        };
        Add(new UIGuildAlcove("Guild/Title_Crate_Desc") { Children = [view] });
    }

    /// <summary>Shows the first crate that is still locked.</summary>
    public override void Show()
    {
        base.Show();
        Delay(0, () => view.Offset = view.Clamped(view.MiddleOf(items[Math.Min(crates.CountUnlocked(guild()), items.Length - 1)]) - view.ViewSize / 2));
    }
}
