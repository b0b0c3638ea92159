namespace Game.Core;

/// <summary>
/// The transition above everything else, including scene changes. Await <see cref="Trigger"/>, change what is
/// shown, then call <see cref="Release"/>. Runs on real time, so it also works in a paused battle.
/// </summary>
public sealed class TransitionController
{
    private const int InFrontOfAll = 1000;

    private static readonly Color DarkTeal = new(0, 78, 87);

    private readonly Canvas canvas = Scenes.Lasting.Add(new Canvas(InFrontOfAll));

    public static TransitionController Instance => Host.Current.GetOrAdd<TransitionController>();

    public TransitionController() => Effect = new BasicFadeScreen();

    /// <summary>The animation of the transition.</summary>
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

    /// <summary>Covers the screen. Completes when it is covered.</summary>
    public Task Trigger(Color? colour = null) => Effect.Trigger(colour ?? DarkTeal, FadeInDuration);

    /// <summary>Uncovers the screen. Completes when it is clear.</summary>
    public Task Release() => Effect.Release(FadeOutDuration);
}
