/*
 * Checks the timing, stopping and error handling of a Feedback, a list of steps played on a scene
 * object. The constructor builds one on a chest, with a step of each kind, and its callbacks write
 * into calls, mostly with the game time, so that a test can compare order and moment at once.
 * Field initialisers run from top to bottom, so the host must stay above the chest, which is added
 * to Scenes.Current.
 */
namespace Engine.Tests;

public sealed class FeedbackTests : IDisposable
{
    private readonly Host host = new();
    private readonly SceneObject chest = Scenes.Current.Add(new SceneObject("Chest"));
    private readonly SceneObject glow;
    private readonly Feedback opening;
    private readonly List<string> calls = [];

    public FeedbackTests()
    {
        glow = chest.Add(new SceneObject("Glow") { IsActive = false });
        // A rest delays only the steps after it: the tween starts at 0 and ends at 0.5, while the
        // call waits until 0.2. The last step is switched off and must leave no trace.
        opening = chest.Add(new Feedback
        {
            Name = "open",
            Steps =
            [
                new ActivateStep(glow),
                new TweenStep(() => chest.ScaleTo(2, 0.5f)),
                new RestStep(0.2f),
                new CallStep(() => calls.Add($"call {Now}"), undo: () => calls.Add("undone")),
                new CallStep(() => calls.Add("never")) { IsOn = false },
            ],
        });
        opening.Ended += () => calls.Add($"ended {Now}");
    }

    private string Now => $"{host.Time.Now(TimeKind.Game):0.00}";

    public void Dispose() => host.Dispose();

    [Fact]
    public void Steps_start_on_time_and_the_feedback_ends_with_the_longest()
    {
        opening.Play();
        Assert.True(glow.IsActive);
        Assert.Empty(calls);

        host.Run(2);
        // The end comes with the tween at 0.5, not with the last step in the list.
        Assert.Equal(["call 0.20", "ended 0.50"], calls);
        Assert.Equal(2, chest.LocalScale.X);
    }

    [Fact]
    public void Stopping_undoes_steps_and_raises_no_end_event()
    {
        opening.Play();
        host.Run(0.3);
        opening.Stop();
        float scale = chest.LocalScale.X;
        host.Run(1);

        Assert.Equal(["call 0.20", "undone"], calls);
        // At 0.3 of 0.5 seconds the tween is under way. Stopping leaves the scale where it is,
        // neither finished nor set back.
        Assert.InRange(scale, 1.1f, 1.9f);
        Assert.Equal(scale, chest.LocalScale.X);
    }

    [Fact]
    public void Slow_motion_affects_feedbacks_except_on_screens()
    {
        // In half a second of real time the game moves on by 0.25, enough for the call at 0.2 but
        // not for the end at 0.5. The button lives on real time, so its rest of 0.5 is over.
        GameTime.TIME_SCALE = 0.5f;
        SceneObject button = Scenes.Current.Add(new SceneObject { LivesOn = TimeKind.Real });
        Feedback click = button.Add(new Feedback { Steps = [new RestStep(0.5f), new CallStep(() => calls.Add("click"))] });

        opening.Play();
        click.Play();
        host.Run(0.5);
        Assert.Equal(["call 0.20", "click"], calls);
    }

    [Fact]
    public void Failing_step_does_not_stop_the_others()
    {
        Feedback broken = chest.Add(new Feedback
        {
            Steps = [new CallStep(() => throw new InvalidOperationException("broken")), new CallStep(() => calls.Add("next"))],
        });
        broken.Ended += () => calls.Add("ended");

        broken.Play();
        // Play itself does not throw; the exception of the step comes out of the next frame, after
        // the other step and the end event have had their turn.
        Assert.Throws<InvalidOperationException>(host.Frame);

        Assert.Equal(["next", "ended"], calls);
    }
}
