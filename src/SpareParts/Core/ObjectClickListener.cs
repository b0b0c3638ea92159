namespace Game.Core;

/// <summary>Reports clicks on an object in the world. A long press is not a click.</summary>
public sealed class ObjectClickListener : Component, IPointerListener
{
    private const double LongestClick = 0.2;

    private double time;

    public event Action? OnClick;
    public event Action? OnMouseDown;
    public event Action? OnMouseUp;
    public event Action? OnDrag;

    void IPointerListener.OnPointerDown(Press press)
    {
        time = Clock.Now;
        OnMouseDown?.Invoke();
    }

    void IPointerListener.OnPointerMove(Press press) => OnDrag?.Invoke();

    void IPointerListener.OnPointerUp(Press press)
    {
        OnMouseUp?.Invoke();

        if (Clock.Now - time < LongestClick)
            OnClick?.Invoke();
    }
}
