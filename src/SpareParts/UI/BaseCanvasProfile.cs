namespace Game.UI;

/// <summary>Applies the profile whose aspect ratio is closest to the window's, also after the window changes.</summary>
public abstract class BaseCanvasProfile<T> : Component where T : CanvasProfile
{
    public IReadOnlyList<T> Profiles { get; init; } = [];

    public float CurrentScreenAspect => Screen.Aspect;

    public T? CurrentProfile => FindClosestScreenSize(CurrentScreenAspect);

    /// <summary>The greatest common divisor, which turns a window size into a ratio such as 16:9.</summary>
    public static int GCD(int a, int b) => b == 0 ? a : GCD(b, a % b);

    /// <summary>The first of equally close profiles wins.</summary>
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
