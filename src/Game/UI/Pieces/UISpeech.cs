/*
 * Sets the current hero's portrait beside a bubble that holds the given text. Both are read
 * through functions, so they can change while the row exists. The save is taken from the current
 * host, which must be there before construction.
 */
using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>A message that the player's hero says: portrait and speech bubble.</summary>
public sealed class UISpeech : Row
{
    /// <summary>
    /// Moves the bubble's tail this far to the right, into the bubble, so that no gap shows between
    /// them.
    /// </summary>
    private const float TailOverlap = 6.5f;

    public UISpeech(Func<Phrase> text, bool isPlain = false)
    {
        UserSave user = Host.Current.Get<UserSave>();
        Margin = new Edges(4, 20, 4, 0);
        Spacing = 36;
        Children =
        [
            new Image("ui-kit-4/offer.epic")
            {
                Size = new Vector2(176),
                Children = [new Image { Sprite = () => user.HeroCurrent.GetPortrait()?.Name, Anchor = Anchor.Fill, Margin = 18 }],
            },
            new Plate(Kit.Tooltip)
            {
                MinHeight = 150,
                MinWidth = 420,
                Children =
                [
                    new Image(Kit.TooltipSide) { Anchor = Anchor.Left.By(1, 0.5f), At = new Vector2(TailOverlap, 0) },
                    new Label { Text = text, IsPlain = isPlain, Style = TextStyle.Body with { Size = 28, Color = TextStyle.Ink }, Wraps = true, MaxWidth = 500, Margin = new Edges(32, 24, 32, 30) },
                ],
            },
        ];
    }
}
