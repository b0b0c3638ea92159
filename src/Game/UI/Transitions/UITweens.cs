using System.Numerics;

namespace Game.UI;

/// <summary>Slides in from an offset while it fades in.</summary>
public sealed class UITweenFadeMove : UITweenBase
{
    /// <summary>Where it comes from, seen from its place, in design pixels.</summary>
    public Vector2 Offset { get; init; }

    protected override void Look(float share)
    {
        Effect.Shift = Offset * (1 - share);
        Effect.Alpha = Math.Clamp(share, 0, 1);
    }
}

/// <summary>Slides in from an offset.</summary>
public sealed class UITweenMove : UITweenBase
{
    public Vector2 Offset { get; init; }

    protected override void Look(float share) => Effect.Shift = Offset * (1 - share);
}

/// <summary>Grows to its size.</summary>
public sealed class UITweenScale : UITweenBase
{
    public Vector2 FromScale { get; init; }

    /// <summary>Fades in as well, for what does not begin at nothing.</summary>
    public bool IsFading { get; init; }

    protected override void Look(float share)
    {
        Effect.Scale = Between(FromScale, Vector2.One, share);
        if (IsFading)
            Effect.Alpha = Math.Clamp(share * 2, 0, 1);
    }
}

/// <summary>Travels to another widget on a path that a curve lifts. Hiding it does nothing.</summary>
public sealed class UITweenMoveCurveOffset : UITweenBase
{
    private Vector2 way;

    public required Widget Target { get; init; }

    /// <summary>How far the path is lifted, in design pixels, over its progress from 0 to 1.</summary>
    public Curve CurveOffset { get; init; } = new((0, 0));

    public override Task Show()
    {
        // Both ends as they are when it begins, whatever the layout did before.
        Effect.Shift = Vector2.Zero;
        Widget holder = Widget.Outer ?? Widget;
        way = holder.FromScreen(Target.ToScreen(Target.Area.Centre)) - holder.FromScreen(Widget.ToScreen(Widget.Area.Centre));
        base.Init();
        return base.Show();
    }

    public override Task Hide() => Task.CompletedTask;

    protected override void Look(float share) =>
        Effect.Shift = way * Math.Clamp(share, 0, 1) + new Vector2(0, share is > 0 and < 1 ? CurveOffset.At(share * CurveOffset.Length) : 0);
}

/// <summary>A sound when it is shown, and perhaps another when it is hidden.</summary>
public sealed class UITweenPlayAudio : UITweenBase
{
    public required string SFX_Address { get; init; }

    public string? SFX_Hide { get; init; }

    public float Volume { get; init; } = 1;

    public override Task Show()
    {
        Sounds.Play(SFX_Address, Volume);
        return Task.CompletedTask;
    }

    public override Task Hide()
    {
        if (SFX_Hide != null)
            Sounds.Play(SFX_Hide, Volume);
        return Task.CompletedTask;
    }
}

/// <summary>An effect that starts when it is shown and stops when it is hidden.</summary>
public sealed class UITweenPlayParticleSystem : UITweenBase
{
    public required SceneObject Effects { get; init; }

    public override void Init() => Effects.SetActive(false);

    public override async Task Show()
    {
        Effects.SetActive(true);
        await NextFrame();
    }

    public override async Task Hide()
    {
        Effects.SetActive(false);
        await NextFrame();
    }
}
