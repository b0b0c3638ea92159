using Game.Core;

namespace Game.Battle;

/// <summary>Sparks where something is hit, and a red flash over the picture when it is the player.</summary>
public sealed class EffectHandler : Component
{
    private const string NormalGetHitKey = "VFX_GetHit";
    private const float FLASH_SECONDS = 0.25f;
    private static readonly Color Hurt = Color.Hex("FF2E5F").WithAlpha(0.2f);

    protected override void OnEnabled() => Listen(EventKey.GetHit, Show);

    private void Show(DamageSource hit, IDamageDealer? dealer)
    {
        if (hit.Defender is not { } defender)
            return;

        // Bullets strike sparks of their own, in the colour of their element.
        if (dealer is not BulletBase)
            GameObjectSpawner.Get<EffectAbstract>(NormalGetHitKey).Active(dealer?.GetDamagePosition() ?? defender.GetMidPos());
        if (defender is not PlayerController)
            return;

        Camera.Main.Flash(Hurt, FLASH_SECONDS);
        Camera.Main.Shake(0.12f, 0.2f);
    }
}
