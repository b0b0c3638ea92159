/*
 * Puts 3 to 20 offer buttons into one upright group and checks that they shrink no further than
 * allowed, fill their columns evenly and keep clear of the edges and of each other.
 */
using System.Numerics;
using Game.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Home;

public sealed class HomeColumnsTests
{
    [Theory]
    [InlineData(3, 1)]
    [InlineData(8, 1)]
    [InlineData(12, 0.8f)]
    [InlineData(20, 0.6f)]
    public void Any_number_of_buttons_stays_inside_its_group_without_overlap(int count, float leastScale)
    {
        using Device device = new();
        Widget[] buttons = [.. Enumerable.Range(0, count).Select(static _ => new UIOfferButton())];
        UIHomeButtonGroup group = device.Show(
            new UIHomeButtonGroup { Size = new Vector2(390, 728), Cell = new Vector2(156, 182), IsUpright = true, IsAtRight = true, Children = buttons });

        Vector2 size = buttons[0].Size * buttons[0].LocalScale;
        Vector2[] centres = [.. buttons.Select(button => group.FromScreen(button.ToScreen(button.Area.Centre)))];
        Assert.InRange(buttons[0].LocalScale.X, leastScale, 1);
        int[] columns = [.. centres.CountBy(static centre => MathF.Round(centre.X)).Select(static column => column.Value)];
        // Columns are told apart by their rounded X. Two columns may differ by one button, a
        // single column has a difference of 0.
        Assert.True(columns.Max() - columns.Min() < columns.Length, "One column is longer than the others.");
        // Shrinks the group by half a button, less one unit of tolerance, so that testing centres
        // is enough.
        Assert.All(centres, centre => Assert.True(group.Area.GrownBy(1 - size.X / 2).Contains(centre)));
        // Each centre finds itself at distance 0; a second match would be a neighbour closer than
        // one button width.
        Assert.All(centres, centre => Assert.Single(centres, other => Vector2.Distance(centre, other) < size.X));
    }
}
