namespace Game.Online;

/// <summary>What an ad network reports about one impression; the revenue is in US dollars.</summary>
public readonly record struct AdInfo(double Revenue, string NetworkName, string AdUnitId, string Format, string Placement);
