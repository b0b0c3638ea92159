namespace Game.Data;

/// <summary>What a feature of the home screen asks of the player: "Require;Level;5".</summary>
public sealed record GameFeatureEntity(EFeature Feature, [property: Column("Require")] RequireData? RequireUnlock);
