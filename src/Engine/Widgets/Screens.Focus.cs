using System.Numerics;

namespace Engine;

/// <summary>Keyboard navigation: Tab moves the focus, first to the button that Enter presses, Shift+Tab moves it back, Enter clicks.</summary>
public sealed partial class Screens
{
    private readonly List<Button> reachable = [];

    /// <summary>The button that Enter clicks.</summary>
    public Button? Focused { get; private set; }

    /// <summary>The frame around <see cref="Focused"/>. Set by the game at start.</summary>
    public Sprite? FocusFrame { get; set; }

    /// <summary>The button that Enter clicks without a focus: the topmost default button that nothing covers, or else a way out.</summary>
    public Button? Default => FindFree(static button => button.IsDefault) ?? FindFree(static button => button.IsWayOut);

    private void PressKey(InputEvent pressed)
    {
        switch ((Key)pressed.Code)
        {
            case Key.Tab:
                MoveFocus(pressed.Modifiers.HasFlag(Modifiers.Shift) ? -1 : 1);
                break;
            // Alt+Enter belongs to the window.
            case Key.Enter when pressed.Kind == InputKind.KeyDown && !pressed.Modifiers.HasFlag(Modifiers.Alt):
                (Focused != null && IsReachable(Focused) ? Focused : Default)?.Click();
                break;
        }
    }

    private Button? FindFree(Func<Button, bool> isMeant) =>
        canvases.SelectMany(static canvas => canvas.FindAllBelow<Button>()).LastOrDefault(button => isMeant(button) && IsReachable(button));

    private void MoveFocus(int direction)
    {
        reachable.Clear();
        foreach (Canvas canvas in canvases)
            Collect(canvas);

        int now = Focused == null ? -1 : reachable.IndexOf(Focused);
        int next = now >= 0 ? now + direction : direction < 0 ? reachable.Count - 1 : Math.Max(reachable.FindLastIndex(static button => button.IsDefault), 0);
        Focus(reachable.Count == 0 ? null : reachable[(next + reachable.Count) % reachable.Count]);
    }

    /// <summary>Moves the focus to a button, or removes it.</summary>
    public void Focus(Button? button)
    {
        if (Focused == button)
            return;

        Focused?.SetFocused(false);
        Focused = button;
        button?.SetFocused(true);
        button?.FindAbove<ScrollView>()?.Reveal(button);
    }

    private void Collect(SceneObject at)
    {
        if (!at.IsActive)
            return;

        if (at is Button { IsFocusable: true } button && IsReachable(button))
            reachable.Add(button);
        foreach (SceneObject child in (at as ScrollView)?.FocusOrder ?? at.Children)
            Collect(child);
    }

    /// <summary>Whether a touch at its centre would press the button.</summary>
    private bool IsReachable(Button button)
    {
        if (!button.IsAlive || !button.IsActiveInScene)
            return false;

        Vector2 middle = button.ToScreen(button.Area.Centre);
        for (SceneObject? at = FindTouched(middle); at != null; at = at.Parent)
        {
            if (at == button)
                return true;
        }

        return false;
    }
}
