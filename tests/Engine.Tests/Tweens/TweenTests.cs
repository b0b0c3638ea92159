/*
 * Checks how tweens start, loop, replace each other, pause, stop and call back. Each test starts
 * tweens on one icon, advances the host by a number of seconds, and then reads the icon's
 * transform or the strings its callbacks put into calls. Nothing waits for real time: Host.Run
 * drives the engine's clock, so values in the middle of a tween can be predicted.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    /// <summary>
    /// Must stay above icon: field initializers run in textual order, and icon's needs the current
    /// scene that the host sets up.
    /// </summary>
    private readonly Host host = new();
    private readonly SceneObject icon = Scenes.Current.Add(new SceneObject("Icon"));
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Tween_has_a_delay_eases_out_and_calls_back_at_its_end()
    {
        icon.MoveTo(new Vector2(10, 0), 1).After(0.5f).Then(() => calls.Add("done")).IfStopped(() => calls.Add("stopped"));

        host.Run(0.5);
        Assert.Equal(0, icon.Position.X);
        host.Run(0.5);
        // Halfway through the move after the delay, the default ease has covered 0.75 of the
        // distance, as OutQuad does.
        Assert.Equal(7.5f, icon.Position.X, 0.01f);
        // This stops at 1.48 of 1.5 seconds, just before the end, to show that the callback is not
        // early.
        host.Run(0.48);
        Assert.Empty(calls);
        host.Run(0.02);

        Assert.Equal(10, icon.Position.X);
        Assert.Equal(["done"], calls);
    }

    [Fact]
    public void Start_value_is_applied_at_once()
    {
        // No frame runs before the check, so From must set the scale immediately, despite the
        // delay.
        icon.ScaleTo(1, 0.2f).From(3).After(1);
        Assert.Equal(new Vector2(3), icon.LocalScale);
    }

    /// <summary>
    /// With rounds of one second, 2.5 seconds is halfway through the third round: Restart gives 5,
    /// while Incremental adds two full rounds and gives 25. Yoyo runs back in its second round, so
    /// 1.8 seconds gives 2 and two rounds end at 0. Zero rounds means repeating without end.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, 3, 2.5, 5)]
    [InlineData(LoopKind.Yoyo, 3, 1.8, 2)]
    [InlineData(LoopKind.Yoyo, 2, 9, 0)]
    [InlineData(LoopKind.Incremental, 3, 2.5, 25)]
    [InlineData(LoopKind.Incremental, 3, 9, 30)]
    [InlineData(LoopKind.Restart, 0, 20.5, 5)]
    public void Tween_repeats_by_its_loop_kind(LoopKind kind, int rounds, double seconds, float expected)
    {
        icon.MoveTo(new Vector2(10, 0), 1).With(Ease.Linear).Repeat(kind, rounds);
        host.Run(seconds);
        Assert.Equal(expected, icon.Position.X, 0.01f);
    }

    [Fact]
    public void New_tween_replaces_only_older_ones_of_the_same_property()
    {
        icon.ScaleTo(5, 1).IfStopped(() => calls.Add("older stopped"));
        icon.MoveTo(Vector2.One, 1);
        host.Run(0.5);

        // The older scale tween still had half a second to go and would have pulled the scale
        // towards 5. The move belongs to another property and must finish.
        icon.ScaleTo(1, 0.1f);
        host.Run(1);

        Assert.Equal(Vector2.One, icon.LocalScale);
        Assert.Equal(Vector2.One, icon.Position);
        Assert.Equal(["older stopped"], calls);
    }

    [Fact]
    public void Tween_ends_with_its_target_and_is_logged()
    {
        icon.MoveTo(Vector2.One, 1).Then(() => calls.Add("done")).IfStopped(() => calls.Add("stopped"));
        host.Run(0.5);
        icon.Destroy();
        host.Run(1);

        Assert.Equal(["stopped"], calls);
        // Exactly one line is logged, and it names the target so that the cause can be found.
        Assert.Contains("Icon", Assert.Single(host.Log.Lines).Text);
    }

    [Fact]
    public void Stopping_the_tweens_of_an_owner_does_not_complete_them()
    {
        icon.MoveTo(new Vector2(10, 0), 1).Then(() => calls.Add("done"));
        Tweens.Count(icon, 0, 100, 1, value => calls.Add($"{value:0}"));
        // Drops anything Count reported when it started, so that only calls made after the stop
        // are seen.
        calls.Clear();

        Tweens.Stop(icon);
        host.Run(2);

        Assert.Empty(calls);
        Assert.False(Tweens.IsRunning(icon));
    }

    [Fact]
    public void Sequence_runs_appended_and_joined_tweens_and_repeats()
    {
        // One round lasts 1.5 seconds: growing to 0.5 with the move alongside it, waiting until 1,
        // then shrinking. Two rounds end at 3 seconds, within the 4 that are run. Call fires in
        // each round, but Then only once, after the last.
        Tweens.Sequence(icon)
            .Append(icon.ScaleTo(2, 0.5f))
            .Join(icon.MoveTo(Vector2.One, 0.2f))
            .Call(() => calls.Add($"grown {icon.LocalScale.X}"))
            .Wait(0.5f)
            .Append(icon.ScaleTo(1, 0.5f))
            .Repeat(rounds: 2)
            .Then(() => calls.Add($"done {icon.LocalScale.X}"));

        host.Run(1);
        Assert.Equal(new Vector2(2), icon.LocalScale);
        Assert.Equal(Vector2.One, icon.Position);
        host.Run(3);

        Assert.Equal(["grown 2", "grown 2", "done 1"], calls);
    }

    [Fact]
    public void Flow_resumes_in_the_frame_in_which_its_tween_ends()
    {
        icon.Run(Flow());
        host.Run(0.5);
        // The run ends with the tween, so a flow resuming one frame later would leave calls empty
        // here.
        Assert.Equal(["1"], calls);

        async Task Flow()
        {
            await icon.Until(icon.ScaleTo(4, 0.5f).From(1));
            calls.Add($"{host.Time.Now(TimeKind.Real) * 2:0}");
        }
    }

    [Theory]
    [InlineData(TimeKind.Clock, 1)]
    [InlineData(TimeKind.Game, 1)]
    [InlineData(TimeKind.Real, 10)]
    public void A_pause_stops_all_but_real_time(TimeKind time, float expected)
    {
        // Starting at 1 rather than 0 tells a tween that has not moved from an object that was
        // reset.
        icon.LocalPosition = new Vector2(1, 0);
        icon.MoveTo(new Vector2(10, 0), 0.5f).On(time);
        using (Pause.Hold())
            host.Run(1);

        Assert.Equal(expected, icon.Position.X, 0.001f);
    }

    [Fact]
    public void Punches_shakes_and_jumps_end_at_the_right_value_even_when_interrupted()
    {
        icon.PunchScale(0.3f, 1, swings: 3);
        icon.Shake(Vector2.One, 1);
        host.Run(0.1);
        Assert.NotEqual(Vector2.One, icon.LocalScale);
        Assert.NotEqual(Vector2.Zero, icon.Position);

        // The second punch starts while the scale is still displaced. It must return to the true
        // scale of 1, not to the value it found.
        icon.PunchScale(0.3f, 0.5f);
        host.Run(1.5);
        Assert.Equal(Vector2.One, icon.LocalScale);
        Assert.Equal(Vector2.Zero, icon.Position);

        icon.JumpTo(new Vector2(4, 0), 2, 1);
        host.Run(0.5);
        // The middle of the jump is its peak: half the distance across and the full height of 2.
        Assert.Equal(new Vector2(2, 2), icon.Position);
        host.Run(0.5);
        Assert.Equal(new Vector2(4, 0), icon.Position);
    }

    [Fact]
    public void A_callback_that_throws_is_logged_with_its_target_and_stops_only_its_own_tween()
    {
        icon.ScaleTo(2, 0.1f).Then(() => throw new InvalidOperationException("broken"));
        icon.MoveTo(Vector2.One, 0.2f);

        // The exception still reaches the caller of Run, after being logged.
        Assert.Throws<InvalidOperationException>(() => host.Run(0.1));
        Assert.Contains("Icon", host.Log.Lines.Last().Text);
        host.Run(0.2);

        Assert.Equal(Vector2.One, icon.Position);
    }

    [Fact]
    public void Handle_of_an_ended_tween_does_not_affect_its_reused_track()
    {
        Tween old = icon.ScaleTo(2, 0.1f);
        host.Run(0.2);
        icon.ScaleTo(4, 0.1f);

        // The newer tween may run on the track the ended one gave back, so an outdated handle must
        // do nothing.
        old.Stop();
        host.Run(0.2);

        Assert.Equal(new Vector2(4), icon.LocalScale);
    }
}
