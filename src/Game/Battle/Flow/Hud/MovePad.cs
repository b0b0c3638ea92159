using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Makes the hero run: a stick that stands wherever a finger meets the left half of the screen, and the keys A D or the
/// arrows. Down drops through a platform.
/// </summary>
public sealed class MovePad : Widget, IDragListener
{
    private const float Ring = 256;
    private const float Knob = 120;

    /// <summary>How far the knob goes from the middle, in design pixels. Beyond it, the ring creeps after the finger.</summary>
    private const float Threshold = 86;

    private const float Creep = 0.04f;

    /// <summary>The sine of 50 degrees. A hand that runs seldom pulls exactly sideways; only a steeper pull means down.</summary>
    private const float Steep = 0.766f;

    /// <summary>How much of itself the resting pad gains or loses in a second.</summary>
    private const float Fade = 3;

    /// <summary>Whether the next battle begins without the controls for a pointer.</summary>
    private const string KeysPreference = "IsPlayedByKeys";

    /// <summary>Where the pad waits for a finger, from the lower left corner.</summary>
    public static readonly Vector2 OriginPos = new(230, 210);

    private readonly Sprite joystickPad = Sprites.Get("ui-kit-3/stick.ring");
    private readonly Sprite joystick = Sprites.Get("ui-kit-3/stick.knob");
    private Action<Vector2, float>? onMoveChanged;
    private Action? onStop;
    private Press? moveFinger;
    private Vector2 touchStartPos;
    private Vector2 touchPos;
    private float lastSide;
    private bool isKeyed;
    private bool isPlayedByKeys = Preferences.Get(KeysPreference, Screens.Current.UsesKeys ? 1 : 0) == 1;

    public MovePad()
    {
        Anchor = new Anchor(Vector2.Zero, new Vector2(0.5f, 1), Vector2.Zero);
        Presence = isPlayedByKeys ? 0 : 1;
    }

    /// <summary>How far the controls for a pointer are shown: 0 for a player who uses the keys, 1 for any other.</summary>
    public float Presence { get; private set; }

    private InputController Controller => field ??= (InputController)Parent!;

    private static bool IsLeftHeld => Input.IsHeld(Key.A) || Input.IsHeld(Key.Left);

    private static bool IsRightHeld => Input.IsHeld(Key.D) || Input.IsHeld(Key.Right);

    private static bool IsDownHeld => Input.IsHeld(Key.S) || Input.IsHeld(Key.Down);

    public void Register(Action<Vector2, float> onMove, Action onStop)
    {
        onMoveChanged += onMove;
        this.onStop += onStop;
    }

    /// <summary>Stops the hero first.</summary>
    public void Deregister(Action<Vector2, float> onMove, Action onStop)
    {
        this.onStop?.Invoke();
        onMoveChanged -= onMove;
        this.onStop -= onStop;
    }

    /// <summary>Ends the steering. A finger that is still down has to be lifted first.</summary>
    public void LetGo()
    {
        moveFinger = null;
        isKeyed = false;
        onStop?.Invoke();
    }

    /// <summary>The newest finger controls the pad.</summary>
    public void OnPointerDown(Press press)
    {
        if (!Controller.ENABLED)
            return;

        isPlayedByKeys = false;
        moveFinger = press;
        touchStartPos = touchPos = FromScreen(press.At);
        press.Capture(this);
    }

    public bool OnDragBegin(Press press) => press == moveFinger;

    public void OnDrag(Press press)
    {
        if (press == moveFinger)
            touchPos = FromScreen(press.At);
    }

    public void OnDragEnd(Press press)
    {
        if (press == moveFinger)
            LetGo();
    }

    protected override void OnDisabled()
    {
        LetGo();
        Preferences.Set(KeysPreference, isPlayedByKeys ? 1 : 0);
    }

    /// <summary>Read in the fixed step, so that the hero reacts in the same step.</summary>
    protected override void OnFixedUpdate(float step)
    {
        if (!Controller.ENABLED)
            return;

        if (moveFinger != null)
            MoveByFinger();
        else
            MoveByKeys();
    }

    /// <summary>The pad fades out while the player uses the keys.</summary>
    protected override void OnUpdate(float delta) => Presence = Math.Clamp(Presence + (isPlayedByKeys ? -Fade : Fade) * delta, 0, 1);

    protected override void Draw(Batch batch)
    {
        Vector2 place = moveFinger == null ? OriginPos : touchStartPos;
        Vector2 offset = moveFinger == null ? Vector2.Zero : touchPos - touchStartPos;
        if (offset.Length() > Threshold)
            offset *= Threshold / offset.Length();

        Color tint = Color.White.WithAlpha(moveFinger == null ? 0.65f * Presence : 0.95f);
        batch.Image(joystickPad, Matrix3x2.Identity, Bounds.Around(place, new Vector2(Ring)), tint);
        batch.Image(joystick, Matrix3x2.Identity, Bounds.Around(place + offset, joystick.BoxSize * (Knob / joystick.BoxSize.Y)), tint);
    }

    private void MoveByFinger()
    {
        Vector2 offset = touchPos - touchStartPos;
        float length = offset.Length();
        if (length > Threshold)
            touchStartPos += offset * Creep;

        Vector2 direction = length > 0.00001f ? offset / length : Vector2.Zero;
        if (direction.Y > -Steep)
            direction.Y = MathF.Max(direction.Y, 0);
        onMoveChanged?.Invoke(direction, MathF.Min(length, Threshold) / (Ring / 3));
    }

    private void MoveByKeys()
    {
        Vector2 offset = new(Side(), IsDownHeld ? -1 : 0);

        // Who plays on is done with the buttons, so Enter opens nothing in the middle of the fight. On a panel above, the same keys choose.
        if (offset != Vector2.Zero && !isKeyed && Screens.Current.Focused?.FindAbove<Panel>() == FindAbove<Panel>())
            Screens.Current.Focus(null);

        if (offset != Vector2.Zero)
            onMoveChanged?.Invoke(offset, 1);
        else if (isKeyed)
            onStop?.Invoke();

        isKeyed = offset != Vector2.Zero;
        isPlayedByKeys |= isKeyed;
    }

    /// <summary>With both keys down, the newer one counts.</summary>
    private float Side()
    {
        if (Input.WasPressed(Key.A) || Input.WasPressed(Key.Left))
            lastSide = -1;
        if (Input.WasPressed(Key.D) || Input.WasPressed(Key.Right))
            lastSide = 1;

        return (IsLeftHeld, IsRightHeld) switch
        {
            (true, true) => lastSide,
            (true, false) => -1,
            (false, true) => 1,
            _ => 0,
        };
    }
}
