using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Shows sparks at hits, a red flash when the player is hit, and a portal where enemies spawn.</summary>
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

    /// <summary>Bosses have entrance effects of their own.</summary>
    private static void ShowPortal(ECharacterType kind, Vector2 place, string effect)
    {
        if (kind == ECharacterType.Enemy)
            GameObjectSpawner.Get<EffectAbstract>(effect).Active(place);
    }

    private void Show(DamageSource hit, IDamageDealer? dealer)
    {
        if (hit.Defender is not { } defender)
            return;

        // Bullets show their own impact effect in the colour of their element.
        if (dealer is not BulletBase)
            GameObjectSpawner.Get<EffectAbstract>(NormalGetHitKey).Active(dealer?.GetDamagePosition() ?? defender.GetMidPos());
        if (defender is PlayerController && !hit.IsHarmless)
            HitEffect.Instance?.SetUp();
    }
}
