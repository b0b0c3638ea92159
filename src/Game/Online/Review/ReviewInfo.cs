namespace Game.Online;

/// <summary>The store's permission for one review.</summary>
public sealed record ReviewInfo;
