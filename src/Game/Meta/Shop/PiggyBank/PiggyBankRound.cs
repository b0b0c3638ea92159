using System.Globalization;

namespace Game.Meta;

/// <summary>One run of a tier, told from the others by its end. An ad or a purchase remembers it, since its answer may come in a later round.</summary>
public readonly record struct PiggyBankRound(int Tier, DateTime End)
{
    /// <summary>The context of a purchase; its product names the tier.</summary>
    public string ToContext() => End.Ticks.ToString(CultureInfo.InvariantCulture);

    /// <summary>An unreadable context gives a round that never ran.</summary>
    public static PiggyBankRound FromContext(int tier, string context) =>
        new(tier, long.TryParse(context, CultureInfo.InvariantCulture, out long ticks) && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks) : default);
}
