namespace Game.Battle;

/// <summary>Its rattle rises while it fires on, and comes down when it rests.</summary>
public sealed class GatlingGunWeapon : GunBase
{
    private const float LOWEST = 0.9f;
    private const float HIGHEST = 1.25f;
    private const double RISES_IN = 2;
    private const double RESTS_AFTER = 0.4;

    private double begun;
    private double lastShot = double.NegativeInfinity;

    public override void PlayTriggerSFX()
    {
        if (Clock.Now - lastShot > RESTS_AFTER)
            begun = Clock.Now;
        lastShot = Clock.Now;

        // The holder's other sounds keep their pitch.
        SoundSource? voice = Character.Object.Find<SoundSource>();
        voice?.Pitch = LOWEST + (HIGHEST - LOWEST) * (float)Math.Min((Clock.Now - begun) / RISES_IN, 1);
        base.PlayTriggerSFX();
        voice?.Pitch = 1;
    }
}
