namespace Game.Online;

/// <summary>One paid ad impression.</summary>
public readonly record struct ImpressionData(
    double revenue, string platform, string currencyCode, string adNetwork, string adUnit, string adFormat, string placement)
{
    public override string ToString() => string.Join('\t',
        $"Revenue:{revenue}", $"Platform:{platform}", $"Code:{currencyCode}", $"Network:{adNetwork}", $"Unit:{adUnit}", $"Format:{adFormat}", $"Placement:{placement}");
}
