/*
 * Lets the player choose one hero and start a guild event with it. Show with an event must come
 * first: it stores the event, fills the row of own heroes at once and starts LoadFriends, which
 * fills the other row later. A click on a portrait goes to Select, which broadcasts the choice;
 * OnSelected receives it and sets CurrentModel, on which the profile, the pedestal and the play
 * button depend. OnPlayClicked then passes the choice to GuildEventServices, which checks it again
 * and starts the battle.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Selects the hero for a guild event: a row of the player's own heroes, a row of those lent by other members, and the selected hero's profile.</summary>
public sealed class UIGuildEventHeroBorrowPanel : BaseGuildDialog
{
    private readonly GuildEventServices events;
    private readonly GuildCalls calls;
    private readonly UIGuildMemberMainProfile memberProfile;
    private readonly FilledText borrowLeftTime = new("Guild/Title_BorrowLeft");
    private List<GuildEventHero> myHeroes = [];
    private List<GuildEventHero> myFriendHeroes = [];
    private GuildEventItem? shown;
    /// <summary>
    /// The text key for an empty row of lent heroes. It stays empty until LoadFriends knows the
    /// reason.
    /// </summary>
    private string whyNoFriends = "";

    public UIGuildEventHeroBorrowPanel(GuildEventServices events, GuildCalls calls)
    {
        (this.events, this.calls) = (events, calls);
        // The profile and the empty pedestal share the stage under opposite conditions, so one
        // replaces the other as soon as a hero is chosen.
        memberProfile = new UIGuildMemberMainProfile { IsShown = () => CurrentModel != null };
        Widget stage = new()
        {
            Size = new Vector2(860, 760),
            Children = [memberProfile, EmptyPedestal()],
        };
        Content = new UIWindow
        {
            TitleText = () => LocalizeText.GetLocalize(TitleKey),
            HasClose = true,
            Body = new Row { Spacing = 28, Children = [Lists(), stage] },
        };
    }

    public GuildEventHero? CurrentModel { get; private set; }

    /// <summary>The other members' heroes have been read, or the read has failed.</summary>
    public bool IsFilled { get; private set; }

    /// <summary>
    /// The constructor builds the widgets before Show has set an event, so they may read this only
    /// in functions that run later.
    /// </summary>
    private GuildEventItem Event => shown ?? throw new InvalidOperationException("The hero choice has no event yet.");

    private string TitleKey { get; set; } = "GuildEvent/SelectHero";

    public void Show(GuildEventItem item)
    {
        (shown, TitleKey) = (item, $"Guild/Title_GuildEvent_{item.Id}");
        // Own heroes come from the local save, so this row is ready before the dialog opens, while
        // the lent ones are still to be read.
        myHeroes = [.. DataManager.Save.User.GetHeroesUnlocked().Select(static hero => new GuildEventHero(PlayType.Mine, Loadouts.Of(hero.Type), LocalizeText.GetLocalize(hero.Type)))];
        Show();
        Run(LoadFriends());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The choice arrives as a broadcast, so any sender of this event changes it, not only
        // Select.
        Listen(EventKey.GuildEventSelectHero, OnSelected);
    }

    /// <summary>
    /// Unavailable, and any value added without a case of its own, gets the general message.
    /// </summary>
    private static string KeyOf(EGuildPlay refusal) => refusal switch
    {
        EGuildPlay.HeroPlayed => "Skin/You played this character before",
        EGuildPlay.NotToday => "GuildEvent/NotToday",
        EGuildPlay.NoAttempts => "GuildEvent/NoAttempts",
        _ => "Guild/Something went wrong",
    };

    /// <summary>Waits for a choice where the chosen hero will stand.</summary>
    private Widget EmptyPedestal()
    {
        UIPlayerActor nobody = new() { FigureHeight = 380, IsShadow = static () => true };
        nobody.Show(DataManager.Save.User.Hero);
        return new Widget
        {
            Anchor = Anchor.Fill,
            IsShown = () => CurrentModel == null,
            Children =
            [
                new UIHeroPedestal(nobody) { Anchor = Anchor.Bottom, At = new Vector2(0, 40) },
                new Label { Key = "GuildEvent/SelectHero", Style = TextStyle.Title, Anchor = Anchor.Top, At = new Vector2(0, -60) },
            ],
        };
    }

    /// <summary>
    /// Runs once, in the constructor. The rows take functions instead of lists because Show and
    /// LoadFriends replace the lists with new ones.
    /// </summary>
    private Column Lists() => new()
    {
        Spacing = 12,
        Children =
        [
            Heading(static () => LocalizeText.GetLocalize("GuildEvent/MyHeroes"), static () => LocalizeText.GetLocalize("GuildEvent/OncePerDay")),
            new UIGuildEventHeroPlaceHolders(() => myHeroes, Portrait),
            Heading(static () => LocalizeText.GetLocalize("GuildEvent/LentHeroes"), () => borrowLeftTime.With(Event.Event.AttemptAvailable)),
            new UIGuildEventHeroPlaceHolders(() => myFriendHeroes, Portrait) { EmptyKey = () => whyNoFriends },
            new UIBaseButton
            {
                Name = "ButtonPlayGuildEvent",
                Look = ButtonLook.Primary,
                Key = "Event/Play",
                Sound = AddressableName.SFX_Button_Play,
                Size = new Vector2(420, 110),
                Margin = new Edges(0, 8, 0, 0),
                IsDefault = true,
                IsEnabled = () => CurrentModel != null,
                WhyNot = static () => "GuildEvent/SelectHero",
                Clicked = OnPlayClicked,
            },
        ],
    };

    private static Widget Heading(Func<Phrase> title, Func<Phrase> remark) => new()
    {
        Size = new Vector2(UIGuildEventHeroPlaceHolders.RowWidth - 20, 44),
        Children =
        [
            new Label { Text = title, Style = TextStyle.Button, Anchor = Anchor.Left, MaxWidth = 420 },
            new Label { Text = remark, Style = TextStyle.Small with { Size = 24 }, Anchor = Anchor.Right, MaxWidth = 400 },
        ],
    };

    /// <summary>
    /// Reads Event at once, so it must not run before Show has set one. The chosen portrait is
    /// found by reference, so the same hero lent by two members is marked only where it was
    /// clicked.
    /// </summary>
    private Widget Portrait(GuildEventHero hero) => new()
    {
        Size = UIGuildEventHeroPlaceHolders.ItemSize,
        Children =
        [
            new UIGuildEventHeroMemberItem(Event, hero, () => CurrentModel == hero) { Clicked = () => Select(hero), Anchor = Anchor.Top, At = new Vector2(0, -16) },
            new Label { Text = () => hero.Caption, IsPlain = true, Style = TextStyle.Body with { Size = 22, LineHeight = 1.05f }, Wraps = true, Anchor = Anchor.Bottom, MaxWidth = 170, Height = 46 },
        ],
    };

    private void Select(GuildEventHero hero)
    {
        // Plays are matched by both type and hero, as in CanPlay: an own hero that has fought
        // today does not block the same hero when borrowed.
        if (Event.Event.IsPlayed(hero.Type, hero.Model.Hero))
        {
            GuildCalls.ShowNotice(KeyOf(EGuildPlay.HeroPlayed));
            return;
        }

        Messenger.Broadcast(EventKey.GuildEventSelectHero, hero);
    }

    private void OnSelected(GuildEventHero hero)
    {
        CurrentModel = hero;
        memberProfile.Show(hero.LoadoutModel);
    }

    private void OnPlayClicked()
    {
        // The day can change while the dialog is open, so Play can refuse a hero that Select
        // accepted. Without a choice nothing happens.
        if (CurrentModel is { } hero && events.Play(Event.Id, hero.Type, hero.Model) is not EGuildPlay.Allowed and var refusal)
            GuildCalls.ShowNotice(KeyOf(refusal));
    }

    private async Task LoadFriends()
    {
        // A player without a guild gets an empty array and is treated like a guild's only member.
        string[] others = [.. GameGuildService.OwnGuild?.GuildMembers.Where(id => id != GameGuildService.Member.PlayerId) ?? []];
        if (others.Length == 0)
            whyNoFriends = GameGuildService.IsLocal ? "GuildEvent/NoFriendsLocal" : "GuildEvent/NoFriends";
        else if (Event.Event.AttemptAvailable <= 0)
            whyNoFriends = "GuildEvent/NoAttempts";
        else
        {
            // A missing result becomes an empty list, so the row always has a list to show.
            myFriendHeroes = await Await(calls.Ask(() => ReadHeroes(others)), float.PositiveInfinity) ?? [];
            // Set after a successful read too, since it matters only if no loadout was found.
            whyNoFriends = "GuildEvent/NoLoadouts";
        }

        // Comes last, after the list and the reason are final, so whoever sees true can rely on
        // both.
        IsFilled = true;
    }

    /// <summary>All reads run in parallel. A member whose loadout cannot be read is left out.</summary>
    private async Task<List<GuildEventHero>> ReadHeroes(string[] ids)
    {
        Task<ResponseData<List<Member>>> members = GameGuildService.MemberService.GetMembers(ids);
        // WhenAll keeps the order of the ids, which lets the query below pair each id with its
        // loadout by position.
        Task<LoadoutModel?[]> loadouts = Task.WhenAll(ids.Select(ReadLoadout));
        await Task.WhenAll(members, loadouts);
        // With three ids of which the second has no loadout, two heroes result, in the order of
        // the ids. A lender who is missing from the members' data keeps the hero, with an empty
        // caption.
        return
        [
            .. from lent in ids.Zip(loadouts.Result)
               where lent.Second != null
               let owner = members.Result.Data?.Find(member => member.PlayerId == lent.First)
               select new GuildEventHero(PlayType.Friend, lent.Second, owner?.Name ?? ""),
        ];
    }

    private async Task<LoadoutModel?> ReadLoadout(string id)
    {
        // A failed read never reaches the assignment, so null remains and ReadHeroes skips this
        // member without losing the others.
        LoadoutModel? loadout = null;
        await GuildCalls.Quietly(async () => loadout = (await GameGuildService.LoadoutService.GetLoadout(id)).Data);
        return loadout;
    }
}
