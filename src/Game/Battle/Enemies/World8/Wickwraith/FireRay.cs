using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Fire along the whole floor of a boss room. It deals no damage itself, but reports each hero who is in it.</summary>
public sealed class FireRay : CharacterDamageObject
{
    public const string Address = "BossObject/FireRay";

    /// <summary>From wall to wall, and as high as the flames are drawn.</summary>
    public static readonly Vector2 Size = new(22, 0.9f);

    public static SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new FireRay(),
            new BoxCollider(Size.X, Size.Y) { Offset = new Vector2(0, Size.Y / 2), IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
            new AutoDestroyObject(),
            new FloorFlames { DrawLayer = DrawLayers.Hero + 1 },
        ],
    };

    public void Ignite(float seconds, Action<ActorBase> burn)
    {
        Get<AutoDestroyObject>().SetDuration(seconds);
        Hit.SetMaxHit(-1);
        Hit.SetIsFullTimeHit(true);
        Play();

        Hit.OnTrigger += OnHit;
        Undo(() => Hit.OnTrigger -= OnHit);

        void OnHit(Collider? collider, ITarget? target)
        {
            if (target is ActorBase hero && hero.GetCharacterType() == ECharacterType.Player)
                burn(hero);
        }
    }
}
