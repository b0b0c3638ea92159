/*
 * Draws a trough and, over it, a fill picture up to a share of its width. OnRefresh reads Amount
 * and stores the share that Draw uses.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>A progress bar with a text.</summary>
public class UIProgress : Plate
{
    private const float Inset = 5;

    private readonly Label label = new() { Style = TextStyle.Number, Margin = new Edges(16, 0, 16, 0), IsActive = false };
    private readonly Sprite fill;
    private float amount;

    public UIProgress(string picture = Kit.BarProgress) : base(Kit.BarTrough)
    {
        fill = Sprites.Get(picture);
        Height = 36;
        MinWidth = 120;
        Add(label);
    }

    /// <summary>The progress, from 0 to 1.</summary>
    public required Func<float> Amount { get; init; }

    public Func<Phrase>? Text
    {
        init
        {
            label.Text = value;
            label.SetActive(value != null);
        }
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        // Amounts outside the range are cut: 1.3 gives a full bar, -0.2 an empty one.
        amount = Math.Clamp(Amount(), 0, 1);
    }

    protected override void Draw(Batch batch)
    {
        base.Draw(batch);
        // Shrinks the area by the inset, so the trough's edge stays visible around the fill.
        Bounds inner = DrawnArea.GrownBy(-Inset);
        batch.Filled(fill, Matrix3x2.Identity, inner, amount, FillWay.Right, Color.White);
    }
}
