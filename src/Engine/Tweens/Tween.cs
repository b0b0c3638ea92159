using System.Numerics;

namespace Engine;

/// <summary>
/// A handle to a running animation of a value. It eases out by default, runs on its target's clock and ends with the target; a
/// newer tween on the same property stops it. Once it is over, calls on the handle do nothing. Await it with `Until(tween)`.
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

    /// <summary>Follows a curve from 0 to 1, stretched over the time of the tween.</summary>
    public Tween With(Curve curve)
    {
        Track?.Curve = curve;
        return this;
    }

    /// <summary>Puts the property there at once, also if the tween begins later.</summary>
    public Tween From(float value) => From(new Vector4(value));

    /// <inheritdoc cref="From(float)"/>
    public Tween From(Vector2 value) => From(new Vector4(value, 0, 0));

    /// <inheritdoc cref="From(float)"/>
    public Tween From(Color value) => From(TweenProperty.FromColor(value));

    /// <summary>Waits before it begins.</summary>
    public Tween After(float seconds)
    {
        Track?.Delay = seconds;
        return this;
    }

    /// <summary>Runs so many rounds; without a number it never ends by itself.</summary>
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

    /// <summary>Lets <see cref="Tweens.Stop"/> find the tween by this owner, too.</summary>
    public Tween OwnedBy(object owner)
    {
        Track?.Owner = owner;
        return this;
    }

    /// <summary>Calls when the end is reached.</summary>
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

    /// <summary>Ends it where it is.</summary>
    public void Stop()
    {
        if (Track is { } running)
            Host.Current.Tweens.Stop(running);
    }

    /// <summary>Ends it in its final state.</summary>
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

    /// <summary>Lengthens a sequence by a rest.</summary>
    public Tween Wait(float seconds)
    {
        Sequence.Duration += seconds;
        return this;
    }

    /// <summary>Adds to a sequence: a call at its present end.</summary>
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
