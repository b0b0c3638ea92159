using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Rotates its head during the fight, and fires whenever the angle passes a multiple of its shooting angle.</summary>
public sealed class Turret(SpriteGraphic stand, SceneObject head, SpriteGraphic warning, int world) : InvulnerableCharacter
{
    private const float Damage = 50;
    private const float WarningSeconds = 0.6f;
    private const string Armed = "room-objects/turret";
    private const string Head = "room-objects/turret.head";

    private readonly ValueConfigSearch rotation = RoomObject.ValueIn(world, "[Turret]Rotation");
    private readonly ValueConfigSearch shootAngle = RoomObject.ValueIn(world, "[Turret]ShootAngle");
    private readonly ValueConfigSearch keepsBeat = RoomObject.ValueIn(world, "[Turret]KeepsBeat");
    private float angle;

    public bool IsFiring { get; private set; }

    public override bool CanFocusOn => false;

    /// <summary>A shooting angle of 0 fires once per turn.</summary>
    private int AngleStep => shootAngle.IntValue > 0 ? shootAngle.IntValue : 360;

    public static SceneObject Create(int world)
    {
        SpriteGraphic stand = RoomObject.Picture(RoomObject.SpriteIn(world, Armed));
        SpriteGraphic warning = new("effects/shot.enemy") { DrawLayer = DrawLayers.Enemies };
        SceneObject muzzle = new("Muzzle") { LocalPosition = new Vector2(0, 0.92f), Children = [RoomObject.Holding(warning)] };
        SceneObject head = new("Head")
        {
            LocalPosition = new Vector2(0, 0.6f),
            Components = [RoomObject.Picture(RoomObject.SpriteIn(world, Head)), RoomObject.LookOfWorld(Head)],
            Children = [muzzle],
        };

        WeaponHandler weapons = new() { DefaultAttackPoints = [muzzle] };
        weapons.LoadWeapon(
            new EnemyRangeShooter
            {
                FireRate = 4,
                DamageMultiplier = RoomObject.ValueIn(world, "[Turret]DamageMultiplier"),
                FollowTarget = false,
                EventTriggerShot = false,
                BulletVelocityConfig = new("[Turret]BulletVelocity"),
                ShootPatterns = [new Spread_ShootPattern()],
                BulletRefs = [EnemyShots.WeaponBall],
                FireSFXs = ["Room/Turret"],
                MuzzleEffectRef = "VFX_Enemy_Muzzle",
            },
            null);

        return new SceneObject
        {
            Components =
            [
                new Turret(stand, head, warning, world) { MidTransform = head },
                new Tagger(),
                new AttackHandler(),
                new DetectTargetHandler(),
                new ObjectSoundHandler { PlayOnAwake = false },
                stand,
            ],
            Children = [head, RoomObject.Holding(weapons)],
        };
    }

    /// <summary>Does nothing, because facing would mirror the rotation of the head.</summary>
    public override void SetFacing(float direction)
    {
    }

    protected override void OnEnabled()
    {
        SetFiring(false, Armed);
        SetUp(new StatGroup().SetBaseValue(StatKey.Dmg, Damage));
        Listen(EventKey.GameStart, (_, _) => StartFiring());
        Listen(EventKey.GameClear, _ => SetFiring(false, "room-extras/turret.off"));
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!IsFiring)
            return;

        // A fast head can step over its shooting angle, so crossing it counts too.
        float next = angle + rotation.IntValue * step;
        bool hasCrossed = MathF.Floor(next / AngleStep) != MathF.Floor(angle / AngleStep);
        head.LocalRotation = angle = (next + 360) % 360;
        if (hasCrossed || (int)angle % AngleStep == 0)
            AttackHandler!.Trigger(WeaponHandler!.GetCurrentAttackPoint().Up, Sensor!.CurrentTarget);

        ShowWarning();
    }

    /// <summary>Starts the rotation. With KeepsBeat, shots follow the battle's clock, like the machines of the room.</summary>
    private void StartFiring()
    {
        if (keepsBeat.IntValue != 0)
            angle = (Clock.Now * rotation.IntValue).Within(AngleStep);

        SetFiring(true, Armed);
    }

    private void SetFiring(bool isFiring, string sprite) =>
        (IsFiring, stand.Sprite, warning.IsOn) = (isFiring, Sprites.Get(RoomObject.SpriteIn(world, sprite)), false);

    /// <summary>Shows the next shot growing in the muzzle.</summary>
    private void ShowWarning()
    {
        float passed = angle % AngleStep;
        float secondsLeft = (rotation.IntValue > 0 ? AngleStep - passed : passed) / Math.Max(Math.Abs(rotation.IntValue), 1);
        warning.IsOn = secondsLeft < WarningSeconds && Sensor!.CurrentTarget != null;
        warning.Object.LocalScale = new Vector2(1 - MathF.Min(secondsLeft / WarningSeconds, 0.9f));
    }
}
