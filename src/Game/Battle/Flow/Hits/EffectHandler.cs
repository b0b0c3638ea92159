using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Sparks where something is hit, a red flash at the edges of the screen when it is the player, and a sign where enemies enter.</summary>
public sealed class EffectHandler : Component
{
    private const string NormalGetHitKey = "VFX_GetHit";
    private const string SpawnKey = "VFX_SpawnPortal";
    protected override void OnEnabled()
    {
        Listen(EventKey.GetHit, Show);
        Listen(EventKey.ActorSpawnPortal, (kind, place) => ShowPortal(kind, place, SpawnKey));
        Listen(EventKey.ActorSpawnPortalWithCustomVFX, ShowPortal);
    }

    /// <summary>Bosses have an entrance of their own.</summary>
    private static void ShowPortal(ECharacterType kind, Vector2 place, string effect)
    {
        if (kind == ECharacterType.Enemy)
            GameObjectSpawner.Get<EffectAbstract>(effect).Active(place);
    }

    private void Show(DamageSource hit, IDamageDealer? dealer)
    {
        if (hit.Defender is not { } defender)
            return;

        // Bullets strike sparks of their own, in the colour of their element.
        if (dealer is not BulletBase)
            GameObjectSpawner.Get<EffectAbstract>(NormalGetHitKey).Active(dealer?.GetDamagePosition() ?? defender.GetMidPos());
        if (defender is not PlayerController || hit.IsHarmless)
            return;

        HitEffect.Instance?.SetUp();
        Camera.Main.Shake(0.12f, 0.2f);
    }
}
