using System.Numerics;

namespace Game.Battle;

/// <summary>The player's controls in a battle: a pad to run and a few buttons. The controlled actor registers here.</summary>
public sealed class InputController : Overlay
{
    private readonly ButtonController[] buttons;

    public InputController()
    {
        // All below the floor line, where they hide no enemy.
        buttons =
        [
            new ButtonController("ui-kit-3/round.jump", 132, Key.Space, Key.W, Key.Up, Key.RightMouse) { At = new Vector2(-110, 104) },
            new ButtonController("ui-kit-3/round.primary", 188, Key.J) { At = new Vector2(-292, 118), PlaceForKeys = new Vector2(-70, 64), IsActive = false },
            new ButtonController("ui-kit-3/round.secondary", 132, Key.K) { At = new Vector2(-474, 104), PlaceForKeys = new Vector2(-172, 64), IsActive = false },
        ];

        buttons[1].Add(new UIKeyCap($"{Key.J}") { Anchor = Anchor.TopLeft });
        Add(MovePad);
        foreach (ButtonController button in buttons)
            Add(button);
    }

    public MovePad MovePad { get; } = new();

    /// <summary>While false, the pad, keys and buttons do nothing.</summary>
    public bool ENABLED { get; private set; } = true;

    /// <param name="onMove">Called in each step with direction and strength.</param>
    /// <param name="onStop">Called when the player releases the pad.</param>
    /// <param name="actions">One for each button; null leaves it as it is.</param>
    public void Register(Action<Vector2, float> onMove, Action onStop, params ReadOnlySpan<ControlAction?> actions)
    {
        MovePad.Register(onMove, onStop);
        for (int i = 0; i < actions.Length; i++)
            RegisterControlAction(i, actions[i]);
    }

    public void Deregister(Action<Vector2, float> onMove, Action onStop, params ReadOnlySpan<ControlAction?> actions)
    {
        MovePad.Deregister(onMove, onStop);
        for (int i = 0; i < actions.Length; i++)
            DeregisterControlAction(i, actions[i]);
    }

    public void RegisterControlAction(int index, ControlAction? action)
    {
        if (action != null)
            buttons[index].Register(action);
    }

    public void DeregisterControlAction(int index, ControlAction? action)
    {
        if (action != null)
            buttons[index].Deregister(action);
    }

    public ButtonController GetButton(int index) => buttons[index];

    /// <summary>Control may be taken and given back while the display is hidden.</summary>
    protected override void OnCreated()
    {
        Listen(EventKey.EnableControl, () => ENABLED = true);
        Listen(EventKey.DisableControl, () =>
        {
            ENABLED = false;
            MovePad.LetGo();
            foreach (ButtonController button in buttons)
                button.LetGo();
        });
    }
}
