using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>Shows a small tooltip next to a widget, one at a time.</summary>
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

        // The tooltip extends to the right of widgets on the left half and vice versa, and hangs down from widgets
        // on the upper half.
        Vector2 place = focus.ToScreen(focus.Area.Centre);
        tooltip.SetPivot(Math.Clamp(place.X / canvas.Size.X + 0.5f, 0, 1), place.Y >= 0 ? 1.5f : -0.5f);
        tooltip.At = place;
        tooltip.SetData(data);
    }

    public void Clear() => View?.SetActive(false);
}
