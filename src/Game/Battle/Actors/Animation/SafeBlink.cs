using Game.Data;

namespace Game.Battle;

/// <summary>Lets the hero flicker after a hit, for as long as no other one counts.</summary>
public sealed class SafeBlink : Component
{
    private const double FLICKER = 0.07;
    private static readonly Color Faint = Color.White.WithAlpha(0.6f);

    private double begun;
    private double safeUntil;

    private PlayerController Hero => field ??= Get<PlayerController>();

    protected override void OnEnabled()
    {
        Hero.OnGetHit += Begin;
        Undo(() => Hero.OnGetHit -= Begin);
    }

    protected override void OnUpdate(float delta)
    {
        if (safeUntil == 0 || Hero.AnimationHandler?.Anim is not { } figure)
            return;

        bool isOver = Clock.Now >= safeUntil || Hero.IsDead;
        figure.Tint = !isOver && (int)((Clock.Now - begun) / FLICKER) % 2 == 1 ? Faint : Color.White;
        if (isOver)
            safeUntil = 0;
    }

    private void Begin(DamageSource hit, IDamageDealer? dealer)
    {
        if (Hero.DamageHandler is DamageHandler intake)
            (begun, safeUntil) = (Clock.Now, Clock.Now + intake.GetHitSpacing.For(Object));
    }
}
