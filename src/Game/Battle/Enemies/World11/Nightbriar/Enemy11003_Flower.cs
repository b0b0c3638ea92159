using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Nightbriar's flower. It cannot be hit or aimed at, spits once, and wilts when its time is up.</summary>
public sealed class Enemy11003_Flower : InvulnerableCharacter
{
    public const string Address = "BossObject/BriarFlower";
    public const string Shot = "BossObject/BriarPetal";

    /// <summary>Farther than the room is wide.</summary>
    private const float SightRange = 100;

    public override bool CanFocusOn => false;

    public static SceneObject Create()
    {
        Figure figure = Figures.Create("BriarFlower");
        figure.DrawLayer = DrawLayers.Enemies;
        SceneObject head = new("Head") { LocalPosition = new Vector2(0, 1.15f) };
        WeaponHandler weapons = new() { DefaultAttackPoints = [head] };
        weapons.LoadWeapon(Spitter(), null);

        return new SceneObject
        {
            Components =
            [
                new Enemy11003_Flower { MidTransform = head, DeathEffect = Nightbriar.PetalsEffect },
                new Tagger(),
                new AttackHandler(),
                new DetectTargetHandler { DetectRange = SightRange },
                new ActorBehaviourHandler([new AttackThenDie { DelayShoot = new("[Enemy11003]Flower_DelayShoot"), Duration = new("[Enemy11003]Flower_Duration") }]),
                new ObjectSoundHandler { PlayOnAwake = false },
                figure,
            ],
            Children = [head, RoomObject.Holding(weapons)],
        };
    }

    /// <summary>Facing would mirror a flower that grows out of a wall into the wall.</summary>
    public override void SetFacing(float direction)
    {
    }

    public override void StartBehaviours()
    {
        base.StartBehaviours();
        Get<Figure>().Play(0, "bloom");
    }

    /// <summary>It has no dead state and no death animation: it bursts into petals, and leaves play once its death has been announced.</summary>
    public override void Dead()
    {
        if (IsDead)
            return;

        IsDead = true;
        GameObjectSpawner.Get<EffectAbstract>(DeathEffect).Active(GetMidPos());
        WeaponHandler?.Stop();
        AttackHandler?.Stop();
        StopSkills();
        OnActorDie += Leave;
        RaiseDeathLater(null);
    }

    private static EnemyRangeShooter Spitter() => new()
    {
        FireRate = -1,
        EventTriggerShot = false,
        FollowTarget = false,
        BulletVelocityConfig = new("[Enemy11003]Flower_BulletVelocity"),
        ShootPatterns = [new Spread_ShootPattern()],
        BulletRefs = [Shot],
        FireSFXs = ["Nightbriar/Spit"],
        MuzzleEffectRef = "VFX_Enemy_Muzzle",
    };

    private void Leave()
    {
        OnActorDie -= Leave;
        OnDead();
    }
}
