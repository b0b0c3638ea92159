namespace Game.Battle;

/// <summary>The sounds that enemies make when they are hurt, die or enter.</summary>
public static class EnemySounds
{
    public static CharacterSoundData Ordinary { get; } = new() { HurtSFXs = ["Enemy/Hurt"], DieSFXs = ["Enemy/Die"] };

    public static CharacterSoundData Strong { get; } = Ordinary with { DieSFXs = ["Enemy/DieBig"] };

    public static CharacterSoundData Boss { get; } = new()
    {
        StartSFXs = ["Boss/Roar"],
        GrowSFXs = ["Boss/Roar"],
        GetHitSFXs = ["Boss/Hurt"],
        DieSFXs = ["Boss/Die"],
    };

    public static CharacterSoundData BossWithVoice(string roar) => Boss with { StartSFXs = [roar], GrowSFXs = [roar] };
}
