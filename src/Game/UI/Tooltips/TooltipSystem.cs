using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>Shows one small tooltip at a time, beside what it is about, and takes it away again.</summary>
public sealed class TooltipSystem
{
    private UITooltipView? tooltip;

    public static TooltipSystem Instance => Host.Current.GetOrAdd<TooltipSystem>();

    public UITooltipView? View => tooltip is { IsAlive: true } ? tooltip : null;

    public void ShowTooltip(Widget focus, TooltipData data)
    {
        if (focus.Canvas is not { } canvas)
            return;

        // The view may have been destroyed with its screen.
        tooltip = View ?? new UITooltipView();
        canvas.Add(tooltip);

        // On the left it reaches to the right, on the right to the left, above the middle it hangs down.
        Vector2 place = focus.ToScreen(focus.Area.Centre);
        tooltip.SetPivot(Math.Clamp(place.X / canvas.Size.X + 0.5f, 0, 1), place.Y >= 0 ? 1.5f : -0.5f);
        tooltip.At = place;
        tooltip.SetData(data);
    }

    public void Clear() => View?.SetActive(false);
}
