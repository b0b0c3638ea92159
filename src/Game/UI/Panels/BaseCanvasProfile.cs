using System.Numerics;

namespace Game.UI;

/// <summary>Values for windows of one shape.</summary>
public record CanvasProfile
{
    public string Name { get; init; } = "";

    /// <summary>The window for which the values were made.</summary>
    public Vector2 ScreenSize { get; init; }

    /// <summary>Width divided by height.</summary>
    public required float AspectRatio { get; init; }
}

/// <summary>Applies the values that were made for the shape nearest to the window's, now and whenever the window changes.</summary>
public abstract class BaseCanvasProfile<T> : Component where T : CanvasProfile
{
    public IReadOnlyList<T> Profiles { get; init; } = [];

    public float CurrentScreenAspect => Screen.Aspect;

    public T? CurrentProfile => FindClosestScreenSize(CurrentScreenAspect);

    /// <summary>Of two that are equally near, the first.</summary>
    public virtual T? FindClosestScreenSize(float aspect) => Profiles.MinBy(profile => MathF.Abs(profile.AspectRatio - aspect));

    public virtual void Fix()
    {
        if (CurrentProfile is { } profile)
            OnApplyProfile(profile);
    }

    protected abstract void OnApplyProfile(T profile);

    protected override void OnEnabled()
    {
        Screens screens = Screens.Current;
        screens.Resized += Fix;
        Undo(() => screens.Resized -= Fix);
        Fix();
    }
}

/// <summary>Moves a widget to a place that fits the window's shape.</summary>
public sealed class RectTransformProfile : BaseCanvasProfile<RectTransformProfile.Profile>
{
    protected override void OnApplyProfile(Profile profile) => Get<Widget>().At = profile.LocalPos;

    public sealed record Profile : CanvasProfile
    {
        public required Vector2 LocalPos { get; init; }
    }
}
