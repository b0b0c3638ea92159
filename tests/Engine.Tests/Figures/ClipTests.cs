/*
 * Goes through single situations of playing, queueing and replacing clips on a Figure, with the
 * diary from Doll as the expected result. Blow runs once for 1 second, Walk repeats every 0.5
 * seconds, and their events lie at known times, so each list can be worked out by hand. Figures
 * made directly are moved by Advance; the reused copy belongs to a scene object and moves with the
 * host.
 */
namespace Engine.Tests;

public sealed class ClipTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly List<string> heard = [];

    private static Clip Blow => Clip.Once("blow", 1).Turn("arm", (0, 0), (1, 90)).Event(0, "start").Event(0.5f, "hit").Event(1, "end");

    private static Clip Walk => Clip.Cycle("walk", 0.5f).Turn("body", (0, 0), (0.25f, 10)).Event(0.1f, "step");

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_clip_raises_its_events_once_and_then_completes()
    {
        Figure figure = Doll.CreateWithDiary(heard, Blow);
        figure.Play(1, "blow");
        Advance(figure, 3);

        Assert.Equal(["+blow", "start", "hit", "end", "!blow"], heard);
    }

    [Fact]
    public void Loop_completes_each_cycle_and_finishes_it_before_a_queued_clip()
    {
        Figure figure = Doll.CreateWithDiary(heard, Walk, Blow);
        figure.Play(0, "walk", loops: true);
        Advance(figure, 0.7f);
        // The delay counts from the end of the running cycle: walk completes at 1.0, steps once
        // more at 1.1, and blow begins at 1.2, within the 1.25 seconds played. That last,
        // unfinished cycle is neither completed nor interrupted.
        figure.Queue(0, "blow", delay: 0.2f);
        Advance(figure, 0.55f);

        Assert.Equal(["+walk", "step", "!walk", "step", "!walk", "step", "+blow", "start"], heard);
    }

    [Fact]
    public void Replaced_clip_is_interrupted_and_never_completes()
    {
        Figure figure = Doll.CreateWithDiary(heard, Blow, Walk);
        ClipEntry blow = figure.Play(1, "blow");
        ClipEntry waiting = figure.Queue(1, "walk", loops: true);
        Advance(figure, 0.6f);
        figure.Play(1, "walk", loops: true);

        // The running clip is reported before the waiting one, and both before the new one starts.
        // At 0.6 the end of blow has not been reached, so it has no completion.
        Assert.Equal(["+blow", "start", "hit", "-blow", "-walk", "+walk"], heard);
        Assert.True(blow.IsDone && waiting.IsDone);
        Assert.Equal(0, blow.Completions);
    }

    [Fact]
    public void Listener_can_replace_the_clip_that_raised_the_event()
    {
        Figure figure = Doll.CreateWithDiary(heard, Blow, Walk);
        figure.EventRaised += (entry, name) =>
        {
            if (name == "hit")
                figure.Play(entry.Track, "walk", loops: true);
        };

        figure.Play(1, "blow");
        // The walk begins at 0.5, inside the event, and has 0.55 seconds left: its step at 0.1 and
        // one full cycle, but not the next step at 0.6. The end event of blow must not appear.
        Advance(figure, 1.05f);

        Assert.Equal(["+blow", "start", "hit", "-blow", "+walk", "step", "!walk"], heard);
    }

    [Fact]
    public void Missing_clip_has_no_effect_and_is_interrupted()
    {
        Figure figure = Doll.CreateWithDiary(heard, Walk);
        figure.Play(0, "walk", loops: true);
        ClipEntry entry = figure.Play(0, "dance");
        // Stays below 0.1, where walk would write its first step.
        Advance(figure, 0.02f);

        Assert.Equal(["+walk", "-dance"], heard);
        Assert.True(entry.IsDone);
        Assert.Equal("walk", figure.Current(0)?.Name);
        Assert.Single(host.Log.Lines, line => line.Text.Contains("dance"));
    }

    [Fact]
    public void Lower_track_shows_again_after_an_attack_without_queued_clips()
    {
        Figure figure = Doll.CreateWithDiary(heard, Walk, Blow);
        figure.Play(0, "walk", loops: true);
        figure.Play(1, "blow");
        // A finished clip would stay current on its track; queueing nothing empties track 1 once
        // blow is over at 1.0.
        figure.QueueNothing(1);
        Advance(figure, 1.1f);

        Assert.Null(figure.Current(1));
        Assert.Equal("walk", figure.Current(0)?.Name);
    }

    [Fact]
    public void Reused_copy_starts_in_the_state_of_its_template()
    {
        host.Templates.Add("Doll", () =>
        {
            Figure doll = Doll.Create(Walk, Blow);
            doll.Play(0, "walk", loops: true);
            return new SceneObject { Components = [doll] };
        }, isReused: true);

        // The second round gets the copy that the first one gave back with blow on both tracks and
        // a listener attached. Both must be gone: a surviving listener would write each start
        // twice.
        for (int i = 0; i < 2; i++)
        {
            heard.Clear();
            SceneObject copy = host.Copies.Take("Doll");
            Figure doll = copy.Get<Figure>();
            Assert.Equal("walk", doll.Current(0)?.Name);
            Assert.Null(doll.Current(1));

            doll.EventRaised += (_, name) => heard.Add(name);
            copy.SetActive(true);
            doll.Play(0, "blow");
            doll.Play(1, "blow");
            host.Run(0.1f);
            Assert.Equal(["start", "start"], heard);
            copy.SetActive(false);
        }
    }

    private static void Advance(Figure figure, float seconds)
    {
        // Small steps, as in a game. The margin keeps rounding errors in the sum from adding a
        // step, so 0.7 takes 28; a length between two steps is rounded up, so 0.02 takes one.
        for (float time = 0; time < seconds - 0.001f; time += 0.025f)
            figure.Advance(0.025f);
    }
}
