/*
 * Checks the ease functions at their ends and against known formula values, and checks that a
 * Curve interpolates between its keys.
 */
namespace Engine.Tests;

public sealed class EaseTests
{
    [Fact]
    public void Every_ease_starts_at_0_and_ends_at_1()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 0.001f);
            // Values just inside the ends catch an ease that is right at 0 and 1 only by a jump.
            Assert.Equal(0, ease.At(0.0001f), 0.02f);
            Assert.Equal(1, ease.At(0.9999f), 0.02f);
            Assert.Equal(1, ease.At(1), 0.001f);
        }
    }

    /// <summary>
    /// InOutCubic, for example, gives 4 * 0.25³ = 0.0625 at 0.25 and mirrors it to 0.9375 at 0.75.
    /// The back eases leave the range from 0 to 1 on purpose.
    /// </summary>
    [Theory]
    [InlineData(Ease.Linear, 0.25f, 0.25f)]
    [InlineData(Ease.InQuad, 0.5f, 0.25f)]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.InOutCubic, 0.75f, 0.9375f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.InBack, 0.5f, -0.0877f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.7656f)]
    [InlineData(Ease.InOutSine, 0.5f, 0.5f)]
    public void Eases_follow_their_formulas(Ease ease, float time, float expected) =>
        Assert.Equal(expected, ease.At(time), 0.001f);

    [Fact]
    public void Curve_passes_its_keys_and_is_constant_outside()
    {
        Curve curve = new((0, 1), (1, 3), (2, 0));
        // Times before the first key and after the last one return that key's value.
        Assert.Equal([1, 1, 2, 3, 1.5f, 0, 0], new[] { -1, 0, 0.5f, 1, 1.5f, 2, 9 }.Select(curve.At));
        Assert.Equal(2, curve.Length);

        Curve line = Curve.Straight((0, 0), (1, 1), (3, 0));
        Assert.Equal(0.25f, line.At(0.25f), 0.001f);
        // Halfway through the second segment would be 2; at 2.5 three quarters of the fall from 1
        // to 0 are done.
        Assert.Equal(0.25f, line.At(2.5f), 0.001f);
    }
}
