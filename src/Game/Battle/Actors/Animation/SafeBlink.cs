using Game.Data;

namespace Game.Battle;

/// <summary>Makes the hero flicker while invulnerable: briefly after each hit, and after a revival.</summary>
public sealed class SafeBlink : Component
{
    private const double Flicker = 0.07;
    private static readonly Color Faint = Color.White.WithAlpha(0.6f);

    private double begun;
    private double safeUntil;
    private bool hasFallen;
    private bool isBlinking;

    private PlayerController Hero => field ??= Get<PlayerController>();

    private bool IsSafe => !Hero.IsDead && (Clock.Now < safeUntil || hasFallen);

    protected override void OnEnabled()
    {
        Hero.OnGetHit += Begin;
        Hero.OnActorDie += Fall;
        Undo(() =>
        {
            Hero.OnGetHit -= Begin;
            Hero.OnActorDie -= Fall;
        });
    }

    protected override void OnUpdate(float delta)
    {
        hasFallen &= Hero.IsDead || !Hero.IsVulnerable;
        if ((!IsSafe && !isBlinking) || Hero.AnimationHandler?.Anim is not { } figure)
            return;

        isBlinking = IsSafe;

        // The flicker starts with the visible phase, so the white flash of the hit is seen first.
        figure.Tint = isBlinking && (int)((Clock.Now - begun) / Flicker) % 2 == 1 ? Faint : Color.White;
    }

    private void Begin(DamageSource hit, IDamageDealer? dealer)
    {
        begun = Clock.Now;
        if (Hero.DamageHandler is DamageHandler intake)
            safeUntil = begun + intake.GetHitSpacing.For(Object);
    }

    private void Fall() => hasFallen = true;
}
