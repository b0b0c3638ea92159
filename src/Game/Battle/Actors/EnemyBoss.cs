using Game.Core;

namespace Game.Battle;

/// <summary>An enemy with a music theme, which growls now and then while it lives.</summary>
public class EnemyBoss : EnemyBase
{
    private const float FirstGrowl = 10;

    private float untilGrowl = FirstGrowl;

    /// <summary>The name of its own piece of music; null for one of the common boss themes.</summary>
    public virtual string? Theme => null;

    /// <summary>Holds back the victory banner, for a boss whose death takes longer than usual.</summary>
    public float SecondsBeforeBanner { get; init; }

    public override ECharacterType GetCharacterType() => ECharacterType.Boss;

    public override void StartBehaviours()
    {
        base.StartBehaviours();
        if (SoundData != null)
            PlayOneOf(SoundData.StartSFXs);
        SoundController.Instance?.SoundData?.PlayBossTheme(Theme);
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (IsDead)
            return;

        if (untilGrowl > 0)
        {
            untilGrowl -= step * GameTime.TIME_SCALE;
            return;
        }

        untilGrowl = Dice.Range(9, 15);
        if (SoundData != null)
            PlayOneOf(SoundData.GrowSFXs);
    }

    protected override void PlayGetHitSFX() => PlayHurt(SoundData?.GetHitSFXs, pause: 0.2f, share: 0.5f);

    protected override void PlayDeadSFX()
    {
        if (SoundData != null)
            PlayOneOf(SoundData.DieSFXs);
    }
}
