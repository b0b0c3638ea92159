using System.Numerics;

namespace Engine;

/// <summary>A knob on a line that sets a value within a range.</summary>
public class Slider : Widget, IDragListener
{
    private float? held;

    public required Func<float> Value { get; init; }

    /// <summary>Called on every change while the knob moves.</summary>
    public required Action<float> Changed { get; init; }

    /// <summary>Read every frame; null means always enabled.</summary>
    public new Func<bool>? IsEnabled { get; init; }

    /// <summary>Called once, when the pointer is released or the slider is disabled meanwhile.</summary>
    public Action? Released { get; set; }

    public float From { get; init; }
    public float To { get; init; } = 1;

    /// <summary>The distance between two possible values, or 0 for any value.</summary>
    public float Raster { get; init; }

    /// <summary>The widget that moves along the line.</summary>
    public required Widget Knob
    {
        get;
        init
        {
            field = value;
            value.Anchor = Anchor.Point(0, 0.5f).By(0.5f, 0.5f);
        }
    }

    public bool IsHeld => held != null;

    /// <summary>The position of the knob, from 0 to 1.</summary>
    public float Share => To == From ? 0 : Math.Clamp(((held ?? Value()) - From) / (To - From), 0, 1);

    protected override Bounds TouchArea => DrawnArea.GrownBy(24);

    /// <summary>Added last, to lie in front of the other children.</summary>
    protected override void OnCreated() => Add(Knob);

    protected override void OnRefresh()
    {
        Knob.At = new Vector2(Share * DrawnArea.Size.X, 0);
        IsGrey = IsEnabled?.Invoke() == false;
    }

    protected override void OnDisabled() => LetGo();

    void IPointerListener.OnPointerDown(Press press)
    {
        if (!IsGrey)
            press.Capture(this);
    }

    bool IDragListener.OnDragBegin(Press press) => !IsGrey;

    void IDragListener.OnDrag(Press press) => MoveTo(press);

    void IDragListener.OnDragEnd(Press press)
    {
        MoveTo(press);
        LetGo();
    }

    private void LetGo()
    {
        if (held == null)
            return;

        held = null;
        Released?.Invoke();
    }

    private void MoveTo(Press press)
    {
        Bounds line = DrawnArea;
        float share = Math.Clamp((FromScreen(press.At).X - line.Left) / Math.Max(line.Size.X, 1), 0, 1);
        float value = From + share * (To - From);
        if (Raster > 0)
            value = Math.Clamp(From + MathF.Round((value - From) / Raster) * Raster, From, To);

        if (value == held)
            return;

        held = value;
        Changed(value);
    }
}
