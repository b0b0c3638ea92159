/*
 * Gives one window for trying out purchases, ads, cloud messages and their failures by hand. The
 * constructor builds all rows at once, while most texts, choices and clicks are delegates that run
 * later. The panel keeps no state of its own: the drop-downs read and write the host's
 * SimulatedFailures and DemoStore directly. The buy buttons carry the ids and amounts for which
 * SampleProducts.Register adds the grants.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Viewer;

/// <summary>Three sample products, an ad and a reward message, with a switch for each service's failure.</summary>
internal sealed class MoneyPanel : Panel
{
    /// <summary>
    /// Used for both the card's text and the reward, so that the two cannot differ.
    /// </summary>
    private const int AdGems = 20;

    private static readonly EService[] Services = [EService.Ads, EService.Store, EService.SignIn, EService.Accounts, EService.Documents, EService.Review];

    /// <summary>
    /// Set before the constructor's body runs, which matters because the rows built there already
    /// ask it for services. A current host must therefore exist before the panel is created.
    /// </summary>
    private readonly Host host = Host.Current;

    public MoneyPanel()
    {
        OverrideBack = true;
        Content = new UIWindow
        {
            TitleText = static () => "Ads and purchases",
            Body = new Column
            {
                Spacing = 28,
                Children =
                [
                    new Row { Spacing = 48, Children = [.. SampleProducts.All.Select(static sample => new UIResourcePanel(sample.Resource))] },
                    new Row { Spacing = Kit.Gap, Children = [.. SampleProducts.All.Select(static sample => Product(sample.Package.Id, sample.Resource, $"{sample.Amount}")), AdOffer()] },
                    new Row { Spacing = 12, Children = [.. Services.Select(FailureSwitch)] },
                    new Row { Spacing = Kit.Gap, Align = Align.End, Children = [.. Actions()] },
                ],
            },
        };
    }

    /// <summary>
    /// The shared frame of products and ad; what a card does lies wholly in the button passed in.
    /// </summary>
    private static Plate Offer(EResource resource, string amount, Widget button) => new(Kit.Well)
    {
        Size = new Vector2(340, 370),
        Children =
        [
            new Column
            {
                Spacing = 16,
                Children =
                [
                    new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, resource)?.Name, Size = new Vector2(140) },
                    new Label { Text = () => amount, Style = TextStyle.Title },
                    button,
                ],
            },
        ],
    };

    /// <summary>
    /// The amount travels as the purchase's context, and the grant in SampleProducts parses it as a
    /// whole number. It must stay plain digits, such as "30000", though it is also the card's
    /// label.
    /// </summary>
    private static Plate Product(string id, EResource resource, string amount) =>
        Offer(resource, amount, new UIBuyButton { Name = $"Buy_{id}", Product = () => id, Context = () => amount });

    private static Plate AdOffer() => Offer(EResource.Gem, $"{AdGems}", new UIAdButton
    {
        Place = "viewer",
        Key = LocalizeKey.CommonKey._Claim,
        Rewarded = static () => PanelManager.ShowRewards(LootParams.Of(EResource.Gem, AdGems)),
    });

    /// <summary>
    /// Links a drop-down to an enum through the index. Enum.GetValues and Enum.GetNames give the
    /// same order, so one index fits both arrays. The chosen value is read through a delegate, so
    /// the list follows changes made elsewhere.
    /// </summary>
    private static Column Choice<T>(string title, Func<T> chosen, Action<T> choose, float width)
        where T : struct, Enum
    {
        T[] values = Enum.GetValues<T>();
        string[] names = Enum.GetNames<T>();
        return new Column
        {
            Spacing = 6,
            Children =
            [
                new Label { Text = () => title, Style = TextStyle.Small },
                new UIDropDown { Width = width, Choices = () => names, Chosen = () => Array.IndexOf(values, chosen()), Choose = index => choose(values[index]) },
            ],
        };
    }

    private static UIBaseButton Action(string name, Action clicked) => new() { Name = $"Button{name}", Text = () => name, Look = ButtonLook.Violet, Height = 76, Clicked = clicked };

    private Column FailureSwitch(EService service)
    {
        SimulatedFailures failures = host.Get<SimulatedFailures>();
        return Choice($"{service}", () => failures[service], behaviour => failures[service] = behaviour, width: 228);
    }

    /// <summary>
    /// An iterator, but the spread in the constructor runs it to its end at once, so the store is
    /// looked up while the panel is being built.
    /// </summary>
    private IEnumerable<Widget> Actions()
    {
        DemoStore store = host.Get<DemoStore>();
        yield return Choice("Reason of a failing store", () => store.FailureReason, reason => store.FailureReason = reason, width: 420);
        yield return Action("Message", () => Run(ReceiveReward()));
        yield return Action("Account", static () => PanelManager.Create<AccountPanel>().SetUp(onSignedIn: null));
        yield return Action("Cloud", () => PanelManager.Create<UICloudSavePanel>().SetUp(host.Get<CloudSaveController>().Local));
        yield return Action("Rate", () =>
        {
            // Resets the stored value before asking, so that each click starts from the same
            // state.
            Preferences.Set("Rate", 0);
            host.Get<RatingPrompt>().Offer();
        });
    }

    /// <summary>Sends a reward through the cloud folder and fetches it again, as a support tool and the game would.</summary>
    private async Task ReceiveReward()
    {
        const string player = "viewer";
        CloudMessageService messages = host.Get<CloudMessageService>();
        // Empties the outgoing list first, so that only the message added below is sent and not
        // those of earlier clicks.
        messages.Messages.Clear();
        // The text holds two rewards parted by "|", each as type, kind and amount: 50 gems and
        // 2000 gold.
        messages.Add(MessageType.Reward, "Resource;Gem;50|Resource;Gold;2000", priority: 0, "A gift for you");
        await messages.SendMessages(player);

        // Fetches only after the sending has been awaited, and for the same player name, or the
        // new message could be missed. The result goes into Received before ShowMessage is called.
        messages.Received.AddRange((await Await(host.Get<ICloudMessage>().FetchMessages(player), atMost: 15)).Data);
        messages.ShowMessage();
    }
}
