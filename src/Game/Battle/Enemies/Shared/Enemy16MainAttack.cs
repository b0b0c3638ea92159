/*
 * Spawns the bullet at the start of the cast and holds it while Grow scales it up from nothing
 * over the charge time. Act then aims it afresh and releases it. Until that release the task owns
 * the bullet through a Ref, and any other way out switches it off.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Bellmouth and others: lets a bullet grow in front of the caster, then fires it at the target.</summary>
public sealed class Enemy16MainAttack : SkillTask
{
    private const int Track = 1;

    public required SkillBullet Bullet { get; init; }

    public ShotPoint BulletShotPos { get; init; }

    public string AnimationCharge { get; init; } = "attack/combo_1";

    /// <summary>Seconds.</summary>
    public ValueConfigSearch ChargeTime { get; init; } = new("[{0}]ChargeTime");

    public Particles? ChargePS { get; init; }

    public Particles? MuzzlePS { get; init; }

    public override void Check(SkillCheck check) => check.Animation(AnimationCharge);

    protected override async Task Act()
    {
        Play(AnimationCharge, Track, isLoop: true);
        Caster.SetFacing(GetNearest() as ActorBase);
        BulletSimpleDamageObject bullet = Bullet.Spawn(Caster, BulletShotPos.On(Caster), angle: Caster.GetFacingDirection() < 0 ? 180 : 0);
        Ref<BulletSimpleDamageObject> held = bullet.Ref();
        SkillBullet.Hold(bullet);
        try
        {
            // The full size is read here, before Grow overwrites the bullet's scale.
            await Grow(held, bullet.Object.LocalScale);
            MuzzlePS?.Play();
            // The bullet may be gone after the charge, or the target lost; then nothing is fired.
            if (held.Value == null || !TryGetTarget(out _))
                return;

            bullet.Rotation = GetAngleToTarget(BulletShotPos.On(Caster));
            bullet.Movement.SetMove(bullet.Forward);
            bullet.Play();
            // Gives up ownership, so that the finally block leaves the flying bullet alone.
            held = default;
        }
        finally
        {
            held.Value?.Object.SetActive(false);
        }
    }

    private async Task Grow(Ref<BulletSimpleDamageObject> held, Vector2 fullSize)
    {
        ChargePS?.Play();
        try
        {
            float seconds = ChargeTime.For(Caster);
            for (float time = 0; time < seconds; time += GameTime.Delta)
            {
                // With a charge of 2 seconds, the bullet has a quarter of its size at 0.5.
                held.Value?.SetSize(fullSize * (time / seconds));
                await NextStep();
            }

            // The loop stops short of the full size, and a charge time of 0 skips it altogether.
            held.Value?.SetSize(fullSize);
        }
        finally
        {
            ChargePS?.Stop();
        }
    }
}
