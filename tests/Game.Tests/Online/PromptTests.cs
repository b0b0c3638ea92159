/*
 * Tests the dialogs and messages that the game puts in front of the player: rating, tracking,
 * privacy, store review and cloud messages. Most tests start a Device, press its buttons by name,
 * let the Host run and then check the visible texts, the open panels and the pause. The privacy
 * test starts its own Host because it needs special guild settings, and Reviews stands in for the
 * store with a behaviour chosen by name.
 */
using Game.App;
using Game.Core;
using Game.Guilds;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Game.Tests.Online;

public sealed class PromptTests
{
    [Fact]
    public void The_rating_is_offered_once_and_reports_the_last_choice()
    {
        using Device device = new();
        int? stars = null;
        RatingPrompt prompt = device.Host.Get<RatingPrompt>();
        prompt.Offer();
        prompt.Offer();
        // Assert.Single fails if the second offer opened another panel, and it returns the one
        // panel so that the test can listen to it.
        Assert.Single(PanelManager.Instance!.GetPanels<RatePanel>()).OnRated += chosen => stars = chosen;

        device.Press("ButtonStar3");
        device.Press("ButtonStar5");
        Assert.True(Device.Shows("Rate/StaysHere"));
        device.Press("ButtonRate");
        // Press runs half a second after the click, and the waiting panel must still be up then;
        // it has to be gone one second later.
        Assert.Equal((5, true), (stars, WaitingPanel.IsShown));

        device.Host.Run(1);
        Assert.True(device.IsIdle);
    }

    [Fact]
    public void The_tracking_prompt_pauses_the_game_and_counts_as_a_refusal()
    {
        using Device device = new();
        AppTrackingListener tracking = device.Host.Get<AppTrackingListener>();
        tracking.ShowPreATTPopUp();
        Assert.True(Pause.IsHeld);

        device.Press("ButtonTrackingContinue");
        device.Host.Run(1);
        // Continuing leaves IsAllow false, and the idle check proves that the pause was released
        // with the panel.
        Assert.Equal((false, true), (tracking.IsAllow, device.IsIdle));
    }

    [Fact]
    public void The_privacy_notice_names_the_guild_server()
    {
        using Host host = Startup.Start(new HostOptions(), new GuildSettings { Server = GuildAddress.Parse("https://guilds.example.org:7420#f1a9") });
        // The canvas has to exist before the dialog opens, as in Device.
        Scenes.Current.Add(PanelManager.CreateCanvas());
        GDPRHandler.ShowDialog();
        host.Frame();

        // The notice shows the host name alone, without the port or the part after the hash sign.
        Assert.True(Device.Shows("Privacy/Contacts", "guilds.example.org"));
        Assert.False(Device.Shows("Privacy/NothingLeaves"));
    }

    [Theory]
    [InlineData("launches", true)]
    [InlineData("refuses", false)]
    [InlineData("throws", false)]
    [InlineData("is silent", false)]
    public void A_review_counts_only_when_it_was_launched_also_in_a_pause(string store, bool isLaunched)
    {
        using Device device = new();
        using IDisposable pause = Pause.Hold();

        // The silent store never completes its task, so Request has to give up by itself, and its
        // time must go on during the pause.
        Assert.Equal(isLaunched, device.Host.WaitFor(new ReviewHandler(new Reviews(store)).Request()));
        Assert.False(WaitingPanel.IsShown);
    }

    [Fact]
    public void A_reward_message_pays_once_and_unknown_messages_show_nothing()
    {
        using Device device = new();
        CloudMessageService messages = device.Host.Get<CloudMessageService>();
        ICloudMessage store = device.Host.Get<ICloudMessage>();
        NotifyQueueService popups = device.Host.Get<NotifyQueueService>();
        // Entries are separated by "|" and their fields by ";", so this one pays 50 gems and 5
        // gold.
        messages.Add(MessageType.Reward, "Resource;Gem;50|Resource;Gold;5", priority: 0, "Thank you");
        messages.Add("other", "nothing", priority: 0, "");
        // No frame has run yet, so sending must finish within the call.
        Assert.True(messages.SendMessages("../ada").IsCompletedSuccessfully);
        messages.Received.AddRange(device.Host.WaitFor(store.FetchMessages("../ada")).Data);

        messages.ShowMessage();
        // A second showing must not pay again, which would make 100 gems.
        messages.ShowMessage();
        // Each Update has to take something off the queue, or this loop would not end.
        while (popups.Count > 0)
            popups.Update();

        Assert.Equal((50, 1), (device.Gems, PanelManager.Instance!.Panels.Count));
        device.Host.WaitFor(store.DeleteMessages("../ada"));
        // Fetching after the deletion gives an answer with a message instead of an exception.
        Assert.Equal("Not Exist", device.Host.WaitFor(store.FetchMessages("../ada")).Message);
    }

    [Fact]
    public void Seeded_requests_to_unreliable_services_are_each_answered_once() => Assert.Equal(0, Viewer.UnreliableRequests.CountFaults(seed: 1, requests: 40));

    private sealed class Reviews(string behaviour) : IReviewService
    {
        /// <summary>
        /// Only "refuses" fails at this first step, before a launch is tried.
        /// </summary>
        public Task<(EReviewError Error, ReviewInfo? Info)> RequestReviewFlow() =>
            Task.FromResult<(EReviewError, ReviewInfo?)>((behaviour == "refuses" ? EReviewError.StoreNotFound : EReviewError.NoError, new ReviewInfo()));

        /// <summary>
        /// "launches" takes the default branch. So would "refuses", which means its false result
        /// must come from the request step.
        /// </summary>
        public Task<EReviewError> LaunchReviewFlow(ReviewInfo info) => behaviour switch
        {
            "throws" => throw new IOException(),
            "is silent" => new TaskCompletionSource<EReviewError>().Task,
            _ => Task.FromResult(EReviewError.NoError),
        };
    }
}
