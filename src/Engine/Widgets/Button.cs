using System.Numerics;

namespace Engine;

/// <summary>A button without an appearance of its own. Children and components draw it and read <see cref="IsPressed"/>.</summary>
public class Button : Widget, IPointerListener
{
    /// <summary>The minimum size of the touch area, as fingers are wider than many buttons.</summary>
    private const float SmallestTouch = 88;

    private const float FocusFrameMargin = 11;

    /// <summary>The strength of the light on a button below the mouse.</summary>
    internal const float HoverLight = 0.22f;

    private bool hasFocus;

    /// <summary>Read every frame; null means always enabled.</summary>
    public new Func<bool>? IsEnabled { get; init; }

    /// <summary>Called on a click while the button is enabled. Add more actions with +=.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Called on a click while the button is disabled.</summary>
    public Action? Refused { get; set; }

    /// <summary>Called when a press begins, and when it ends or leaves the button.</summary>
    public Action? PressBegan { get; set; }
    public Action? PressEnded { get; set; }

    /// <summary>Whether Tab can reach it. False for invisible buttons that only catch touches.</summary>
    public bool IsFocusable { get; set; } = true;

    /// <summary>
    /// Whether Enter presses this button while no other has the focus. Each panel sets at least one; it never spends gems or
    /// gives something up.
    /// </summary>
    public bool IsDefault { get; set; }

    /// <summary>Whether Enter presses this button where it finds no default button, as in a window that only informs.</summary>
    public bool IsWayOut { get; init; }

    /// <summary>Whether Tab begins here only where there is nothing else: a way back, or a picture that explains itself when it is pressed.</summary>
    public virtual bool IsAside { get; init; }

    /// <summary>Whether the focus frame is shown. False for buttons with their own focus effect.</summary>
    public bool HasFocusFrame { get; init; } = true;

    /// <summary>Whether the mouse lights it up as a whole. False for a field whose parts are aimed at.</summary>
    public bool HasHoverLight { get; init; } = true;

    public bool IsPressed { get; private set; }

    /// <summary>Whether the mouse is over the button.</summary>
    public bool IsHovered { get; internal set; }

    /// <summary>The state of <see cref="IsEnabled"/> in the last frame.</summary>
    public bool IsUsable { get; private set; } = true;

    protected override Bounds TouchArea
    {
        get
        {
            Bounds area = DrawnArea;
            Vector2 missing = Vector2.Max(new Vector2(SmallestTouch) - area.Size, Vector2.Zero) / 2;
            return new Bounds(area.Min - missing, area.Max + missing);
        }
    }

    /// <summary>The area of the frame that shows the focus.</summary>
    public Bounds FocusArea => DrawnArea.GrownBy(FocusFrameMargin);

    /// <summary>Whether a click now is meant for this button. Any other is ignored.</summary>
    public virtual bool TakesClicks => true;

    /// <summary>Performs a click, for keys, tutorials and bots.</summary>
    public void Click()
    {
        if (!IsStillShown())
            return;

        if (!TakesClicks)
        {
            OnIgnored();
            return;
        }

        // Read again, as a price may have been paid since the last frame.
        IsUsable = IsEnabled?.Invoke() ?? true;
        if (IsUsable)
        {
            Notify(static listener => listener.OnClick());
            OnClicked();
        }
        else
        {
            OnRefused();
        }
    }

    internal void DrawFocusFrame(Batch batch)
    {
        if (hasFocus && HasFocusFrame && Screens.Current.FocusFrame is { } frame)
            batch.NineSlice(frame, Matrix3x2.Identity, FocusArea, Color.White);
    }

    internal void SetFocused(bool isFocused)
    {
        hasFocus = isFocused;
        if (isFocused)
            Notify(static listener => listener.OnFocus(true));
        else
            Notify(static listener => listener.OnFocus(false));
    }

    void IPointerListener.OnPointerDown(Press press)
    {
        IsPressed = true;
        Notify(static listener => listener.OnHold());
        OnHoldEvent();
    }

    void IPointerListener.OnPointerClick(Press press) => Click();

    void IPointerListener.OnPointerExit(Press press) => EndPress();

    protected virtual void OnClicked() => Clicked?.Invoke();

    protected virtual void OnHoldEvent() => PressBegan?.Invoke();

    protected virtual void OnReleaseEvent() => PressEnded?.Invoke();

    protected virtual void OnRefused() => Refused?.Invoke();

    /// <summary>Called on a click that was not meant for this button.</summary>
    protected virtual void OnIgnored()
    {
    }

    protected override void OnRefresh() => IsUsable = IsEnabled?.Invoke() ?? true;

    protected override void OnDisabled() => EndPress();

    private void EndPress()
    {
        if (!IsPressed)
            return;

        IsPressed = false;
        Notify(static listener => listener.OnRelease());
        OnReleaseEvent();
    }

    private void Notify(Action<IButtonListener> call)
    {
        for (int i = 0; i < Components.Count; i++)
        {
            if (Components[i] is not IButtonListener listener || !Components[i].IsOn)
                continue;

            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Logger.LogError(listener.GetType().Name, error);
            }
        }
    }
}
