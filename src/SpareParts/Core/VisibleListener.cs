namespace Game.Core;

/// <summary>
/// Notifies the nearest <see cref="IOnVisible"/> above, first half a second after activation and then on every
/// change.
/// </summary>
public sealed class VisibleListener : Component
{
    private const float FirstReport = 0.5f;

    protected override void OnEnabled()
    {
        if (Object.FindAbove<IOnVisible>() is not { } listener)
            return;

        Graphic? graphic = Find<Graphic>();
        Delay(FirstReport, () => listener.OnVisible(graphic?.IsVisible ?? true));

        if (graphic == null)
            return;

        Action appear = () => listener.OnVisible(true);
        Action vanish = () => listener.OnVisible(false);
        graphic.BecameVisible += appear;
        graphic.BecameInvisible += vanish;
        Undo(() =>
        {
            graphic.BecameVisible -= appear;
            graphic.BecameInvisible -= vanish;
        });
    }
}
