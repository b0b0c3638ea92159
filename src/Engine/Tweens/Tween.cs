using System.Numerics;

namespace Engine;

/// <summary>
/// A handle to a running animation of a value. By default it eases out, runs on its target's clock and ends with
/// the target. A newer tween of the same property replaces it. Once it has ended, calls on the handle do nothing.
/// Await it with <c>Until(tween)</c>.
/// </summary>
public readonly struct Tween
{
    private readonly TweenTrack? track;
    private readonly int life;

    internal Tween(TweenTrack track)
    {
        this.track = track;
        life = track.Life;
    }

    public bool IsRunning => Track is { IsOver: false };

    internal TweenTrack? Track => track != null && track.Life == life ? track : null;

    public Tween With(Ease ease)
    {
        Track?.Ease = ease;
        return this;
    }

    /// <summary>Uses a curve from 0 to 1 as easing function, scaled to the duration of the tween.</summary>
    public Tween With(Curve curve)
    {
        Track?.Curve = curve;
        return this;
    }

    /// <summary>Sets the start value. It is applied at once, even if the tween has a delay.</summary>
    public Tween From(float value) => From(new Vector4(value));

    /// <inheritdoc cref="From(float)"/>
    public Tween From(Vector2 value) => From(new Vector4(value, 0, 0));

    /// <inheritdoc cref="From(float)"/>
    public Tween From(Color value) => From(TweenProperty.FromColor(value));

    /// <summary>Sets a delay.</summary>
    public Tween After(float seconds)
    {
        Track?.Delay = seconds;
        return this;
    }

    /// <summary>Repeats the tween, by default without end.</summary>
    public Tween Repeat(LoopKind kind = LoopKind.Restart, int rounds = 0)
    {
        Track?.Loop = kind;
        Track?.Rounds = rounds;
        return this;
    }

    public Tween On(TimeKind time)
    {
        Track?.Time = time;
        return this;
    }

    /// <summary>Sets a callback for the end.</summary>
    public Tween Then(Action action)
    {
        Track?.Completed += action;
        return this;
    }

    /// <summary>Sets a callback for an early end: stopped, replaced by a newer tween, or its target destroyed.</summary>
    public Tween IfStopped(Action action)
    {
        Track?.Stopped += action;
        return this;
    }

    /// <summary>Stops the tween at its current value.</summary>
    public void Stop()
    {
        if (Track is { } running)
            Host.Current.Tweens.Stop(running);
    }

    /// <summary>Sets the tween to its end value and completes it.</summary>
    public void Complete()
    {
        if (Track is { } running)
            Host.Current.Tweens.Complete(running);
    }

    /// <summary>Adds a tween to a sequence, after all earlier ones.</summary>
    public Tween Append(Tween next) => Insert(Sequence.Duration, next);

    /// <summary>Adds a tween to a sequence, starting together with the previous one.</summary>
    public Tween Join(Tween next) => Insert(Sequence.Steps.Count == 0 ? 0 : Sequence.LatestStart, next);

    /// <summary>Adds a tween to a sequence at the given time.</summary>
    public Tween Insert(double second, Tween next)
    {
        Host.Current.Tweens.Insert(Sequence, second, next);
        return this;
    }

    /// <summary>Adds a pause to a sequence.</summary>
    public Tween Wait(float seconds)
    {
        Sequence.Duration += seconds;
        return this;
    }

    /// <summary>Adds a callback to the end of a sequence.</summary>
    public Tween Call(Action action) => Append(Host.Current.Tweens.StartCall(action));

    private TweenTrack Sequence => Track is { IsSequence: true } sequence
        ? sequence
        : throw new InvalidOperationException("Only a sequence that has not ended takes further tweens.");

    private Tween From(Vector4 value)
    {
        Track?.StartFrom(value);
        return this;
    }
}
