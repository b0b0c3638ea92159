namespace Game.Core;

/// <summary>
/// The one transition that lies over everything, also over scene changes: await <see cref="Trigger"/>, make the cut, then
/// call <see cref="Release"/>. It runs on real time, so a stopped battle does not stop it.
/// </summary>
public sealed class TransitionController
{
    private const int InFrontOfAll = 1000;

    private static readonly Color DarkTeal = new(0, 78, 87);

    private readonly Canvas canvas = Scenes.Lasting.Add(new Canvas(InFrontOfAll));

    public static TransitionController Instance => Host.Current.GetOrAdd<TransitionController>();

    public TransitionController() => Effect = new BasicFadeScreen();

    /// <summary>What it looks like.</summary>
    public TransitionUI Effect
    {
        get;
        set
        {
            field?.Destroy();
            field = canvas.Add(value);
        }
    }

    public float FadeInDuration { get; set; } = 0.5f;

    public float FadeOutDuration { get; set; } = 0.5f;

    /// <summary>Completes when the screen is covered.</summary>
    public Task Trigger(Color? colour = null) => Effect.Trigger(colour ?? DarkTeal, FadeInDuration);

    /// <summary>Completes when the screen is clear again.</summary>
    public Task Release() => Effect.Release(FadeOutDuration);
}
