/*
 * Shows a reward as a button that asks a function for its state, so it follows a claim wherever
 * that was made. The constructor stacks the rays, the picture, the veil, the badge and the tick,
 * which show or hide themselves by that state. OnUpdate adds the motion: the hop while the reward
 * is ready, and the pop of the tick when it turns to claimed. wasClaimed remembers what the tick
 * has shown so far, which lets the pop wait while another panel is on top.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A reward that is claimed by pressing it. It hops in rays while it is ready, and is ticked once it was claimed.</summary>
public sealed class UIPrizeButton : UIBaseButton
{
    private const float SlotWidth = 120;
    private const float TickSeconds = 0.2f;
    private const float HopsPerSecond = 1.3f;

    private readonly Func<EPrizeState> state;
    private readonly WidgetEffect hop;
    private readonly WidgetEffect tickPop;
    /// <summary>
    /// Lags behind the real state while the pop of the tick is waiting.
    /// </summary>
    private bool wasClaimed;

    public UIPrizeButton(LootParams reward, float width, ERarity colour, Func<EPrizeState> state)
    {
        this.state = state;
        Look = ButtonLook.None;
        MinWidth = 0;
        Padding = 0;
        Size = new Vector2(width, width * 1.05f);
        // A reward that was claimed before the button was built starts with its tick in place and
        // no pop.
        wasClaimed = state() == EPrizeState.Claimed;

        Widget face = new() { Size = Size, TouchMode = TouchMode.Transparent, Children = [Picture(reward, width, colour)] };
        Image tick = new("ui-kit-4/check") { Name = "Tick", Size = new Vector2(width * 0.52f), IsShown = () => state() == EPrizeState.Claimed };
        face.Add(new Plate("gear/tile.cover") { Anchor = Anchor.Fill, Margin = new Edges(0, 0, 0, width * 0.05f), Tint = Kit.Veil, IsShown = tick.IsShown });
        face.Add(new Image(Kit.Badge) { Size = new Vector2(40), Anchor = Anchor.TopRight.By(0.7f, 0.7f), IsShown = () => state() == EPrizeState.Ready });
        (hop, tickPop) = (face.AddEffect(), tick.AddEffect());
        Children = [Rays(width * 1.8f, () => state() == EPrizeState.Ready), face, tick];
    }

    /// <summary>Turning rays that stay out of the way of touches.</summary>
    public static Image Rays(float size, Func<bool>? isShown = null) =>
        new(Kit.Rays) { Size = new Vector2(size), TouchMode = TouchMode.Transparent, IsShown = isShown, Components = [new Spinner { DegreesPerSecond = 18 }] };

    /// <summary>A framed reward of any size that takes no input.</summary>
    public static Widget Picture(LootParams reward, float width, ERarity colour)
    {
        // Without reward data the holder stays empty but keeps its size, so the layout around it
        // does not shift.
        Widget holder = new() { Size = new Vector2(width, width * 1.05f), TouchMode = TouchMode.Transparent };
        if (reward.Data is { } loot)
        {
            // The slot is built 120 wide and scaled to fit: a width of 112 gives a scale of about
            // 0.93. It takes neither touches nor focus, so that these stay with the button around
            // it.
            UIInventorySlot slot = holder.Add(UIOfferRewards.Slot(loot, SlotWidth, colour));
            (slot.LocalScale, slot.TouchMode, slot.IsFocusable) = (new Vector2(width / SlotWidth), TouchMode.Transparent, false);
        }

        return holder;
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        EPrizeState now = state();
        IsDefault = now == EPrizeState.Ready;
        // The absolute value turns each half wave of the sine into a hop, which gives 1.3 hops a
        // second, up to 14 high and never below the resting place.
        hop.Shift = new Vector2(0, now == EPrizeState.Ready ? 14 * (float)Math.Abs(Math.Sin(RealTime.Now * HopsPerSecond * Math.PI)) : 0);

        // The tick waits until the reward pop-up has gone, so that it is seen.
        bool isClaimed = now == EPrizeState.Claimed;
        if (isClaimed == wasClaimed)
            return;

        // Hides the tick, which its own IsShown lets through already. On the early return below
        // wasClaimed stays as it was, so the next update tries again until this button's panel is
        // on top.
        tickPop.Alpha = 0;
        if (isClaimed && PanelManager.Instance?.Top != FindAbove<Panel>())
            return;

        (wasClaimed, tickPop.Alpha) = (isClaimed, 1);
        if (!isClaimed)
            return;

        PopTick();
        // Enter then claims the next prize.
        if (Screens.Current.Focused == this)
            Screens.Current.Focus(null);
    }

    /// <summary>
    /// Shrinks the tick from twice its size to its own in 0.2 seconds.
    /// </summary>
    private void PopTick() => Tweens.Count(this, 2, 1, TickSeconds, scale => tickPop.Scale = new Vector2(scale)).With(Ease.InOutBack);
}
