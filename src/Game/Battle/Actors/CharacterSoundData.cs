namespace Game.Battle;

/// <summary>The sounds of one kind of actor, by name; one of each list is drawn when it is heard.</summary>
public sealed record CharacterSoundData
{
    public IReadOnlyList<string> HurtSFXs { get; init; } = [];
    public IReadOnlyList<string> DieSFXs { get; init; } = [];
    public IReadOnlyList<string> LandSFXs { get; init; } = [];
    public IReadOnlyList<string> JumpSFXs { get; init; } = [];
    public IReadOnlyList<string> StartSFXs { get; init; } = [];
    public IReadOnlyList<string> AppearSFXs { get; init; } = [];
    public IReadOnlyList<string> EngageSFXs { get; init; } = [];
    public IReadOnlyList<string> GetHitSFXs { get; init; } = [];
    public IReadOnlyList<string> GetHitArmorSFXs { get; init; } = [];
    public IReadOnlyList<string> GrowSFXs { get; init; } = [];
}
