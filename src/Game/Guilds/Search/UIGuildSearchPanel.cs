/*
 * Shows one list of guilds that comes either from the first page or from a search. Show starts the
 * first load and an endless refresh loop; a search runs through the same Load. Load and KeepFresh
 * both hand their result to the private Show, which stores the list together with the read that
 * gave it, so the loop can repeat exactly that read. The widgets follow shown and loading through
 * delegates and need no explicit update.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild search, for players without a guild. It lists the first guilds and has a button to found one.</summary>
public sealed class UIGuildSearchPanel : BaseGuildDialog
{
    private const int Paginate = 10;
    private const float RefreshSeconds = 10;

    /// <summary>With more guilds, the pictures at the board's foot would be covered.</summary>
    private const int MostGuildsAbovePictures = 4;

    private static readonly string[] Pictures = ["guild-events/view.0", "guild-scenes/map", "guild-events/view.1", "guild-events/view.2"];

    private readonly GuildCalls calls;
    private readonly UITextInput input;
    private readonly UIBaseButton searchButton;
    private readonly UIBaseButton createButton;
    /// <summary>
    /// Null until the first answer with data, which is not the same as empty: the list has no rows
    /// in both cases, but the slip for no guilds appears just for an empty list.
    /// </summary>
    private List<Guild>? shown;
    /// <summary>
    /// The read that produced shown. After a successful search it is that search, so a refresh does
    /// not bring the first page back.
    /// </summary>
    private Func<Task<ResponseData<List<Guild>>>>? source;
    /// <summary>
    /// Counts the running calls of Load. Above zero it shows the spinner, hides the empty slip,
    /// holds back new searches and makes KeepFresh skip its turn.
    /// </summary>
    private int loading;

    public UIGuildSearchPanel(GuildCalls calls)
    {
        this.calls = calls;
        searchButton = new UIBaseButton { Name = "ButtonSearch", Key = "Guild/Title_Search", Icon = static () => "guild-icons/search", IconSize = 52, Clicked = OnSearchGuildClicked };
        createButton = new UIBaseButton
        {
            Name = "ButtonCreateGuild",
            Key = "Guild/Title_Create",
            Look = ButtonLook.Primary,
            MinWidth = 420,
            Clicked = static () => PanelManager.Open<UICreateGuildPanel>(),
        };
        input = new UITextInput
        {
            Allows = static letter => letter.IsBmp,
            Hint = static () => LocalizeText.GetLocalize("Guild/Hint_Search"),
            Changed = text => searchButton.IsDefault = text != "",
        };
        Row tools = new()
        {
            Anchor = Anchor.TopEdge,
            Height = 96,
            Margin = new Edges(70, 86, 70, 0),
            Spacing = Kit.Gap,
            Children =
            [
                new UIKeyboardField(input) { Name = "FieldSearch", Width = 640 },
                searchButton,
                new Widget { Grow = 1 },
                createButton,
            ],
        };
        Overlay slips = new()
        {
            Margin = new Edges(44, 240, 36, 34),
            Children =
            [
                new Row
                {
                    // Null counts as few guilds, so the pictures are there while the first list
                    // loads. With two lanes, 4 guilds fill two rows and leave the pictures
                    // visible; a fifth starts a third row and hides them.
                    Anchor = Anchor.Bottom,
                    Spacing = 52,
                    IsShown = () => shown is not { Count: > MostGuildsAbovePictures },
                    Children = [.. Pictures.Select(PinnedPicture)],
                },
                new ScrollList<Guild>
                {
                    Anchor = Anchor.Fill,
                    Items = () => shown ?? [],
                    Row = static guild => new UIGuildSearchItem(guild),
                    RowSize = new Vector2(810, 196),
                    Lanes = 2,
                    Spacing = new Vector2(16, 10),
                },
                EmptySlip(),
                UIGuildKit.Spinner(() => loading > 0),
            ],
        };
        Add(new UITimberHall(), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new Plate("quests/board")
                {
                    Anchor = new Anchor(new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0.5f)),
                    Width = 1760,
                    Margin = new Edges(0, UIScreenBar.Room + 10, 0, Kit.EdgeMargin),
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -120) }],
                    Children = [new UIHeader { Title = "Guild/Title_Board", Anchor = Anchor.Top.By(0.5f, 0.45f), MinWidth = 560 }, tools, slips],
                },
                new UIScreenBar(EResource.Gold, EResource.Gem),
            ],
        };
    }

    public override void Show()
    {
        base.Show();
        Run(Load(() => GameGuildService.GuildService.GetAllGuildsPage(0, Paginate), isSearch: false));
        // Runs beside the first load. It waits before its first read, so the two do not begin
        // together.
        Run(KeepFresh());
        GameGuildService.Run(GuildCalls.Quietly(GameGuildService.UpdateRequestFromUser));
    }

    private Plate EmptySlip() => new("quests/slip")
    {
        Name = "Empty",
        IsShown = () => shown is [] && loading == 0,
        At = new Vector2(0, 130),
        LocalRotation = 1.5f,
        Children =
        [
            new Row
            {
                Margin = new Edges(56, 50),
                Spacing = 36,
                Children =
                [
                    new Image("features/Guild") { Size = new Vector2(190) },
                    new Column
                    {
                        Spacing = 14,
                        Align = Align.Start,
                        Children =
                        [
                            new Label { Key = "Guild/Empty_Guilds", Style = UIGuildKit.Ink with { Size = 42 } },
                            new Label { Key = UIGuildKit.LonelyKey(GameGuildService), Style = UIGuildKit.InkBody with { Size = 28 }, Wraps = true, MaxWidth = 760, TextAlign = UIGuildKit.Left },
                        ],
                    },
                ],
            },
        ],
    };

    /// <summary>Neighbours are tilted to opposite sides.</summary>
    private static Plate PinnedPicture(string picture, int index) => new("quests/slip")
    {
        LocalRotation = index % 2 == 0 ? 2 : -2.5f,
        Children = [new Image(picture) { Size = new Vector2(310, 186), Margin = new Edges(20, 20, 20, 26) }],
    };

    private void OnSearchGuildClicked()
    {
        // The text is copied before the delegate captures it. KeepFresh may call that delegate
        // again much later, and it must then repeat this search and not whatever has been typed
        // since.
        string text = input.Value;
        if (text == "")
            GuildCalls.ShowNotice("Guild/Dont empty field");
        else if (loading == 0)
            Run(Load(() => GameGuildService.GuildService.SearchGuild(text), isSearch: true));
    }

    /// <summary>A search that finds nothing leaves the list as it is.</summary>
    private async Task Load(Func<Task<ResponseData<List<Guild>>>> read, bool isSearch)
    {
        loading++;
        // Failure to get an answer gives null, and then shown and source both stay as they were.
        ResponseData<List<Guild>>? answer = await Await(calls.Try(read, isWanted: () => IsOpen), float.PositiveInfinity);
        loading--;
        if (answer == null)
            return;

        // Source stays untouched too, so KeepFresh goes on refreshing the earlier list. The first
        // page is passed on even when empty, because that is what brings up the empty slip.
        if (isSearch && answer.Data is null or [])
            GuildCalls.ShowNotice("Guild/Not found Guilds");
        else
            Show(answer.Data, read);
    }

    /// <summary>Reads what is shown again. The list stays as it is if nothing has changed, so that its rows need not load again.</summary>
    private async Task KeepFresh()
    {
        while (true)
        {
            await Wait(RefreshSeconds);
            // Nothing has been loaded yet, a load is about to replace the list anyway, or there is
            // no connection. Each case goes back to the wait, so the loop does not spin.
            if (source is not { } read || loading > 0 || !GameGuildService.IsOnline)
                continue;

            // The loading counter is left alone here, so a refresh shows no spinner and does not
            // block the search button.
            ResponseData<List<Guild>>? answer = await Await(calls.Try(read, isWanted: static () => false), float.PositiveInfinity);
            // A search may finish during the await and change source; the answer then belongs to
            // the previous list and is dropped. For example, a refresh of the first page that
            // returns after a search has been shown must not overwrite the results. The written
            // JSON is compared because two lists read separately are different objects even with
            // equal contents. An empty answer counts as a change, so a search whose last guild is
            // gone ends in the empty slip.
            if (answer?.Data is { } guilds && read == source && GuildJson.Write(guilds) != GuildJson.Write(shown))
                Show(guilds, read);
        }
    }

    /// <summary>A player without a guild wants the first one that there is, or else one of his own.</summary>
    private void Show(List<Guild>? guilds, Func<Task<ResponseData<List<Guild>>>> read)
    {
        (shown, source) = (guilds, read);
        // Only an empty list makes founding a guild the default action; null, where nothing is
        // known, does not.
        createButton.IsDefault = guilds is [];
    }
}
