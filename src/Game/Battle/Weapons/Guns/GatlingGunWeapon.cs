namespace Game.Battle;

/// <summary>The pitch of its fire sound rises while it keeps firing, and falls when it pauses.</summary>
public sealed class GatlingGunWeapon : GunBase
{
    private const float Lowest = 0.9f;
    private const float Highest = 1.25f;
    private const double RisesIn = 2;
    private const double RestsAfter = 0.4;

    private double begun;
    private double lastShot = double.NegativeInfinity;

    public override void PlayTriggerSFX()
    {
        if (Clock.Now - lastShot > RestsAfter)
            begun = Clock.Now;
        lastShot = Clock.Now;

        // The holder's other sounds keep their pitch.
        SoundSource? voice = Character.Object.Find<SoundSource>();
        voice?.Pitch = Lowest + (Highest - Lowest) * (float)Math.Min((Clock.Now - begun) / RisesIn, 1);
        base.PlayTriggerSFX();
        voice?.Pitch = 1;
    }
}
