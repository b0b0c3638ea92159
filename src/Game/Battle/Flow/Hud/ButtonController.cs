using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// A round button of the battle with its keys. It is covered while its skill runs, then shows the skill's cooldown, and
/// disappears when no cast is left. A player who uses the keys sees only a small picture of a skill, in the corner.
/// </summary>
public sealed class ButtonController : Widget, IPointerListener
{
    /// <summary>A gap longer than this between two steps means that the battle was paused.</summary>
    private const double Pause = 0.25;

    /// <summary>The size for a player who uses the keys, in design pixels.</summary>
    private const float SizeForKeys = 88;

    private readonly List<ControlAction> actions = [];
    private readonly ButtonCoolDownMask coolDownMask;
    private readonly Image picture;
    private readonly Image icon;
    private readonly Label casts;
    private readonly WidgetEffect press;
    private readonly Key[] keys;

    // The waits go on while the display is hidden.
    private readonly FlowGroup waits = new();
    private Func<int>? castsLeft;
    private double lastStep;
    private bool inUseMask;
    private bool isPressed;

    public ButtonController(string picture, float size, params Key[] keys)
    {
        this.keys = keys;
        Anchor = Anchor.BottomRight.By(0.5f, 0.5f);
        Size = new Vector2(size);
        this.picture = new Image(picture) { Anchor = Anchor.Fill };
        icon = new Image { Anchor = Anchor.Fill, Margin = size * 0.2f };
        Add(this.picture);
        Add(icon);
        Feedback ready = new() { Steps = [new CallStep(this.Punch)] };
        Add(coolDownMask = new ButtonCoolDownMask { CoolDownCompleteFb = ready, Components = [ready] });
        Add(casts = new Label { Anchor = Anchor.Bottom, Style = TextStyle.Number, Text = () => $"x{castsLeft?.Invoke()}", IsVisible = false });
        press = AddEffect();
    }

    /// <summary>Where the button stands for a player who uses the keys; null hides it then.</summary>
    public Vector2? PlaceForKeys { get; init; }

    private InputController Controller => field ??= (InputController)Parent!;

    private bool CanTrigger => Controller.ENABLED && !inUseMask && !coolDownMask.IsCoolingDown;

    /// <summary>Shows the button.</summary>
    public void Register(ControlAction action)
    {
        actions.Add(action);
        icon.Show(action.Texture == "" ? null : Sprites.Get(action.Texture));
        castsLeft = action.CastsLeft;
        casts.IsVisible = castsLeft != null;
        SetActive(true);
        if (action.CoolDownConfig is not { } coolDown)
            return;

        coolDownMask.StartCoolDown(coolDown.Skill);
        waits.Run(CheckForDeactivate(coolDown));
    }

    /// <summary>A skill's button disappears with its last action.</summary>
    public void Deregister(ControlAction action)
    {
        if (actions.Remove(action) && actions.Count == 0 && action.CoolDownConfig != null)
            SetActive(false);
    }

    public void Trigger()
    {
        if (!CanTrigger)
            return;

        isPressed = true;
        for (int i = 0; i < actions.Count; i++)
        {
            actions[i].OnTriggered?.Invoke();
            if (actions[i].CoolDownConfig is { } coolDown)
                waits.Run(CheckForCoolDown(coolDown));
        }
    }

    /// <summary>The finger or key was lifted.</summary>
    public void Release()
    {
        if (!isPressed)
            return;

        isPressed = false;
        for (int i = 0; i < actions.Count; i++)
            actions[i].OnReleased?.Invoke();
    }

    /// <summary>Called when the player loses control: releases a held button.</summary>
    public void LetGo() => Release();

    public void OnPointerDown(Press press) => Trigger();

    public void OnPointerExit(Press press) => Release();

    protected override void OnFixedUpdate(float step)
    {
        // Presses on the pause screen are not meant for the hero.
        bool wasPaused = RealTime.Now - lastStep > Pause;
        lastStep = RealTime.Now;

        bool isReleased = false;
        foreach (Key key in keys)
        {
            if (Input.WasPressed(key) && !wasPaused)
                Trigger();
            isReleased |= Input.WasReleased(key);
        }

        if (isReleased)
            Release();
    }

    protected override void OnRefresh()
    {
        float presence = Controller.MovePad.Presence;
        press.Alpha = PlaceForKeys == null ? presence : 1;
        press.Shift = ((PlaceForKeys ?? At) - At) * (1 - presence);
        press.Scale = new Vector2((isPressed ? 0.92f : 1) * float.Lerp(PlaceForKeys == null ? 1 : SizeForKeys / Size.X, 1, presence));
        picture.Tint = inUseMask ? Kit.Disabled : Color.White;
    }

    protected override void OnDisabled() => Release();

    protected override void OnDestroyed() => waits.Stop();

    private async Task CheckForCoolDown(CoolDownConfig coolDown)
    {
        inUseMask = true;
        try
        {
            await waits.Until(coolDown.TriggerCoolDownCondition);
        }
        finally
        {
            inUseMask = false;
        }

        // The cooldown of a removed caster would never end.
        if (IsRegistered(coolDown))
            coolDownMask.StartCoolDown(coolDown.Skill);
    }

    private async Task CheckForDeactivate(CoolDownConfig coolDown)
    {
        await waits.Until(() => coolDown.DeactivateCondition() || !IsRegistered(coolDown));
        if (IsRegistered(coolDown))
            SetActive(false);
    }

    private bool IsRegistered(CoolDownConfig coolDown)
    {
        foreach (ControlAction action in actions)
        {
            if (action.CoolDownConfig == coolDown)
                return true;
        }

        return false;
    }
}
