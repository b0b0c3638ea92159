namespace Game.Battle;

/// <summary>Plays one of the caster's engage sounds, if it has any.</summary>
public sealed class ActorPlayAttackSFXTask : InstantSkillTask
{
    protected override void Apply()
    {
        if (Caster is Character { SoundData: { } sounds } character)
            character.PlayOneOf(sounds.EngageSFXs);
    }
}
