using System.Numerics;
using Game.Data;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A player in the guild's rooms, shown as the hero of the player's loadout.</summary>
internal sealed class UIGuildHallGuest : Widget
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly Func<Member?> member;
    private readonly UIPlayerActor actor;
    private string? shown;

    /// <param name="member">The player, or null while the place is free. Read every frame.</param>
    /// <param name="height">The height of the hero.</param>
    public UIGuildHallGuest(Func<Member?> member, float height = 160)
    {
        this.member = member;
        actor = new UIPlayerActor { FigureHeight = height, Anchor = Anchor.Top, Skin = static () => null };
        Size = new Vector2(height * 0.8f, height + 36);
        Add(new Overlay
        {
            IsShown = () => shown != null && actor.Hero != EHero.None,
            Children =
            [
                new Image("heroes/shadow") { Anchor = Anchor.Bottom, At = new Vector2(0, 26), Size = new Vector2(height * 0.8f, height * 0.14f) },
                actor,
                new Label
                {
                    // Long names take a second line below the first.
                    Text = () => member()?.Name, IsPlain = true, Style = TextStyle.Number, Wraps = true, Anchor = Anchor.Bottom.By(0.5f, 1), At = new Vector2(0, 32),
                    MaxWidth = height * 0.8f, Height = 58, TextAlign = new Vector2(0.5f, 1),
                },
            ],
        });
    }

    public bool LooksLeft
    {
        init => actor.LooksLeft = value;
    }

    protected override void OnRefresh()
    {
        string? now = member()?.PlayerId;
        if (now == shown)
            return;

        // The function uses the field: with the variable, every frame would create an object for it.
        shown = now;
        if (shown != null)
            Run(GuildCalls.Quietly(() => ShowHero(shown)));
    }

    private async Task ShowHero(string id)
    {
        ResponseData<LoadoutModel> answer = await Await(guilds.LoadoutService.GetLoadout(id), float.PositiveInfinity);
        if (shown != id)
            return;

        HeroGameplayDataModel model = (answer.Data ?? new LoadoutModel()).ToGameplayModel();
        actor.Gun = model.GetEquipment(EEquipment.MainWeapon)!.Id;
        actor.Show(model.Hero);
    }
}
