using System.Numerics;
using Game.Data;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>An online member at the fire, shown as the hero of the member's loadout.</summary>
internal sealed class UIGuildHallGuest : Widget
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly UIPlayerActor actor = new() { FigureHeight = 160, Anchor = Anchor.Top, Skin = static () => null };
    private readonly GuildRoster roster;
    private readonly int place;
    private int version;
    private Member? member;

    /// <param name="roster">The hall's members.</param>
    /// <param name="place">The index among the online members; even ones stand left of the fire.</param>
    public UIGuildHallGuest(GuildRoster roster, int place)
    {
        (this.roster, this.place) = (roster, place);
        Size = new Vector2(130, 196);
        actor.LooksLeft = place % 2 == 1;
        Add(new Overlay
        {
            IsShown = () => member != null && actor.Hero != EHero.None,
            Children =
            [
                new Image("heroes/shadow") { Anchor = Anchor.Bottom, At = new Vector2(0, 26), Size = new Vector2(130, 22) },
                actor,
                new Label { Text = () => member?.Name, IsPlain = true, Style = TextStyle.Number, Anchor = Anchor.Bottom, MaxWidth = 130 },
            ],
        });
    }

    protected override void OnRefresh()
    {
        if (version == roster.Version)
            return;

        string? before = member?.PlayerId;
        (version, member) = (roster.Version, roster.Members.Where(static one => one.Status).ElementAtOrDefault(place));
        if (member != null && member.PlayerId != before)
            Run(GuildCalls.Quietly(() => ShowHero(member.PlayerId)));
    }

    private async Task ShowHero(string id)
    {
        ResponseData<LoadoutModel> answer = await Await(guilds.LoadoutService.GetLoadout(id), float.PositiveInfinity);
        if (member?.PlayerId != id)
            return;

        HeroGameplayDataModel model = (answer.Data ?? new LoadoutModel()).ToGameplayModel();
        actor.Gun = model.GetEquipment(EEquipment.MainWeapon)!.Id;
        actor.Show(model.Hero);
    }
}
