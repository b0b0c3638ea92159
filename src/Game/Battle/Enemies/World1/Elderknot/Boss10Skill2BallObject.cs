namespace Game.Battle;

/// <summary>Elderknot: a ball of a strum. It ends at its first contact, or after a long flight.</summary>
public sealed class Boss10Skill2BallObject : BulletSimpleDamageObject
{
    private const float LifeSeconds = 15;

    public override void Play()
    {
        base.Play();
        SetMaxHit(1);
        Find<AutoDestroyObject>()?.SetDuration(LifeSeconds);
    }
}
