using System.Numerics;

namespace Game.Battle;

/// <summary>A pointer that follows the first finger, for controls that aim by touch. It works only while a stage is played.</summary>
public sealed class TargetAim : Overlay
{
    private readonly Image pointer = new("hud/crosshair") { IsActive = false };
    private bool isReady;

    public TargetAim()
    {
        TouchMode = TouchMode.Transparent;
        Add(pointer);
    }

    public static TargetAim? Instance => GameUIPanel.Instance?.FindBelow<TargetAim>(withInactive: true);

    public bool IsHolding { get; private set; }

    public void SetUp() => isReady = true;

    public void Clear()
    {
        isReady = IsHolding = false;
        pointer.SetActive(false);
    }

    /// <summary>The control was pressed.</summary>
    public void Trigger()
    {
        if (!isReady)
            return;

        IsHolding = true;
        pointer.SetActive(true);
        pointer.ScaleTo(1, 0.15f).From(new Vector2(2));
    }

    /// <summary>The control is held: the pointer moves to the finger.</summary>
    public void Hold()
    {
        if (isReady && Input.Pointers.FirstOrDefault(static finger => finger.IsDown) is { } first)
            pointer.At = FromScreen(Screens.Current.FromWindow(first.At));
    }

    public void Release()
    {
        if (!isReady)
            return;

        IsHolding = false;
        pointer.ScaleTo(0, 0.15f);
    }

    protected override void OnCreated()
    {
        Listen(EventKey.StageStart, SetUp);
        Listen(EventKey.GameClear, _ => Clear());
    }
}
