/*
 * Pins down the exact text of amounts, prices, countdowns and costs, including separators,
 * rounding and trailing spaces. Most cases call the extension methods directly, while the language
 * test first chooses German through a host's Localization and then expects the same helpers to
 * follow it.
 */
using Game.Core;
using Game.Online;

namespace Game.Tests;

public sealed class FormattingTests
{
    /// <summary>
    /// Decimals are cut, not rounded: 12,455,100 gives 12.4M although 12.455 would round to 12.5.
    /// Grouping is left out when a fraction is shown, as in 999999.5, and negative amounts keep all
    /// their digits.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(12.5, "12.5")]
    [InlineData(1_500, "1,500")]
    [InlineData(999_999, "999,999")]
    [InlineData(999_999.5, "999999.5")]
    [InlineData(1_000_000, "1M")]
    [InlineData(1_234_567, "1.2M")]
    [InlineData(123_456_789, "123.4M")]
    [InlineData(12_455_100, "12.4M")]
    [InlineData(1_000_000_000, "1B")]
    [InlineData(1_234_567_890, "1.2B")]
    [InlineData(-123_456_789, "-123,456,789")]
    public void Amounts_from_a_million_on_are_abbreviated(double value, string text) => Assert.Equal(text, value.ScoreShow());

    [Fact]
    public void The_language_writes_its_own_numbers_and_stored_ones_stay_the_same()
    {
        using Host host = new();
        host.Add<Localization>().Choose(Languages.German);

        // Shown numbers take German separators, while formatting with Formats.Culture still gives
        // 4.99. The saved time is read in its stored month-first form and shown day first on a
        // 24-hour clock.
        Assert.Equal(
            ["1.500", "12,4M", "1.234,50", "+2,5 %", "7,5", "4.99", "31.12.2026 16:05:09"],
            [
                1_500d.ScoreShow(),
                12_455_100d.ScoreShow(),
                1234.5m.PriceShow(),
                "{0:+0.#%}".AddParams(0.025f),
                ((Phrase)$"{7.5f}").ToString(),
                4.99m.ToString(Formats.Culture),
                new SavePackage("", "12/31/2026 4:05:09 PM", 0, 0, 0, 1).ShownTime,
            ]);
    }

    [Fact]
    public void Very_large_amounts_use_the_last_suffix() => Assert.EndsWith("bz", double.MaxValue.ScoreShow());

    /// <summary>
    /// Seconds disappear once there are days, so 1.02:03:04 loses its 4 seconds. The space after a
    /// part stays when no seconds follow, and in a negative span each part carries the sign.
    /// </summary>
    [Theory]
    [InlineData("0.00:00:00", "0S")]
    [InlineData("0.00:00:00.5", "0S")]
    [InlineData("0.00:00:45", "45S")]
    [InlineData("0.00:01:30", "1M 30S")]
    [InlineData("-0.00:01:30", "-1M -30S")]
    [InlineData("0.01:00:00", "1H ")]
    [InlineData("0.01:01:01", "1H 1M 1S")]
    [InlineData("1.02:03:04", "1D 2H 3M ")]
    [InlineData("2.00:00:00", "2D ")]
    public void Countdowns_leave_out_zero_parts(string span, string text)
    {
        TimeSpan time = TimeSpan.Parse(span, Formats.Culture);

        Assert.Equal(text, time.ConvertTimeToString());
        Assert.Equal(text.ToLowerInvariant(), time.ConvertTimeToString(isLowerCase: true));
    }

    [Fact]
    public void Prices_and_costs_are_formatted()
    {
        // Whole prices have no decimals, others have two, so 1234.5 becomes 1,234.50.
        Assert.Equal(["1,234", "4.99", "1,234.50"], new[] { 1234m, 4.99m, 1234.5m }.Select(price => price.PriceShow()));
        // The colour tells whether the first amount covers the second. Only the first is
        // abbreviated: 2M stands beside 1000000.
        Assert.Equal("<color=#D63823>5</color>/10", CoreExtension.FormatRequire(5, 10));
        Assert.Equal("<color=#66DD1B>2M</color>/1000000", CoreExtension.FormatRequire(2_000_000L, 1_000_000L));
    }
}
