using System.Globalization;

namespace Game.Meta;

/// <summary>One run of a tier, identified by its end. Ads and purchases keep it, because their result may arrive in a later round.</summary>
public readonly record struct PiggyBankRound(int Tier, DateTime End)
{
    /// <summary>The context of a purchase; its product names the tier.</summary>
    public string ToContext() => End.Ticks.ToString(CultureInfo.InvariantCulture);

    /// <summary>An unreadable context gives a round that never ran.</summary>
    public static PiggyBankRound FromContext(int tier, string context) =>
        new(tier, long.TryParse(context, CultureInfo.InvariantCulture, out long ticks) && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks) : default);
}
