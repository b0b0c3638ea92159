using Game.UI;

namespace Game.Guilds;

/// <summary>The activity screen's tab with a card for each guild event, today's first.</summary>
public sealed class UIGuildActivityGuildEvents_Page : UIContentTab
{
    private readonly GuildEventServices events = Host.Current.Get<GuildEventServices>();
    private readonly Row holder = new() { Spacing = 28 };
    private GuildEventItem? first;

    public UIGuildActivityGuildEvents_Page() => Add(holder);

    public override void Show()
    {
        base.Show();
        Arrange();
    }

    /// <summary>Sorts the cards again at midnight, when another event becomes active.</summary>
    protected override void OnUpdate(float delta)
    {
        if (first is { IsActive: false })
            Arrange();
    }

    private void Arrange()
    {
        IReadOnlyList<GuildEventItem> sorted = events.GuildEvents;
        if (sorted.SequenceEqual(holder.Children.OfType<UIGuildEventItem>().Select(static card => card.EventGuildData)))
            return;

        foreach (SceneObject card in holder.Children.ToArray())
            card.Destroy();
        foreach (GuildEventItem item in sorted)
            holder.Add(new UIGuildEventItem(item));
        first = sorted.FirstOrDefault(static item => item.IsActive);
    }
}
