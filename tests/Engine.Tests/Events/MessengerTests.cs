/*
 * Checks the order, failures, signatures and lifetime of listeners in the static Messenger. Each
 * test creates a Host before it touches the Messenger or the current scene. The two keys share the
 * number 1 but differ in their parameters, so they name one event with two signatures, which the
 * second test relies on.
 */
namespace Engine.Tests;

public sealed class MessengerTests
{
    private static readonly EventKey<int, string> Hit = new(1, nameof(Hit));
    private static readonly EventKey<float> Other = new(1, nameof(Other));

    [Fact]
    public void A_broadcast_calls_listeners_in_order_and_skips_failed_or_removed_ones()
    {
        using Host host = new(new HostOptions { FailsOnError = false });
        List<string> heard = [];
        Action<int, string> late = (_, _) => heard.Add("late");
        Action<int, string> gone = (_, _) => heard.Add("gone");

        // Changes the list while it is being called: gone, though still ahead, must be skipped,
        // and late must wait for the next broadcast.
        Messenger.AddListener(Hit, (number, text) =>
        {
            heard.Add($"{number} {text}");
            Messenger.AddListener(Hit, late);
            Messenger.RemoveListener(Hit, gone);
        });
        Messenger.AddListener(Hit, (_, _) => throw new InvalidOperationException("broken listener"));
        Messenger.AddListener(Hit, gone);
        Messenger.AddListener(Hit, (_, _) => heard.Add("last"));
        Messenger.AddListener(Hit, (_, _) => heard.Add("permanent"), permanent: true);

        Messenger.Broadcast(Hit, 3, "axes");
        Assert.Equal(["3 axes", "last", "permanent"], heard);
        // With FailsOnError off, the exception ends up in the log and the listeners after it are
        // still called.
        Assert.Contains("broken listener", host.Log.TakeError()!.ToString());

        heard.Clear();
        // Removes late as well, which the first broadcast had added, so only the permanent
        // listener answers.
        Messenger.Cleanup(includePermanent: false);
        Messenger.Broadcast(Hit, 3, "axes");
        Assert.Equal(["permanent"], heard);
    }

    [Fact]
    public void Event_with_two_signatures_throws()
    {
        using Host host = new();
        // Kept in a variable because removal needs the same delegate; a second lambda would not be
        // equal.
        Action<float> handler = _ => { };
        Messenger.AddListener(Other, handler);

        Assert.Contains("Hit", Assert.Throws<ListenerException>(() => Messenger.AddListener(Hit, (_, _) => { })).Message);
        Assert.Throws<BroadcastException>(() => Messenger.Broadcast(Hit, 1, ""));

        // With its last listener gone, the event is free to take the other signature.
        Messenger.RemoveListener(Other, handler);
        Messenger.AddListener(Hit, (_, _) => { });
        Messenger.Broadcast(Hit, 1, "");
    }

    [Fact]
    public void Listeners_of_a_behaviour_end_with_the_phase_in_which_they_were_added()
    {
        using Host host = new();
        var listener = Scenes.Current.Add(new Listener());

        Messenger.Broadcast(Other, 1);
        listener.SetActive(false);
        Messenger.Broadcast(Other, 1);
        listener.SetActive(true);
        Messenger.Broadcast(Other, 1);
        listener.Destroy();
        host.Frame();
        Messenger.Broadcast(Other, 1);

        // The broadcasts reach both listeners, then only the one from OnCreated, then both, then
        // none. If disabling did not end the one from OnEnabled, it would count 4: one each in the
        // first two broadcasts and two in the third.
        Assert.Equal((3, 2), (listener.WhileAlive, listener.WhileEnabled));
        Assert.Empty(Messenger.Listeners);
    }

    private sealed class Listener : SceneObject
    {
        public int WhileAlive;
        public int WhileEnabled;

        /// <summary>
        /// Runs once for the object, whereas OnEnabled runs at each activation and so has to add
        /// its listener anew.
        /// </summary>
        protected override void OnCreated() => Listen(Other, _ => WhileAlive++);

        protected override void OnEnabled() => Listen(Other, _ => WhileEnabled++);
    }
}
