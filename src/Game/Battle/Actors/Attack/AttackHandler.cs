using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Fires the current weapon. While automatic fire is on, it triggers the weapon in every fixed step and the weapon's rate
/// decides. Skills trigger it directly.
/// </summary>
public class AttackHandler : Component
{
    /// <summary>With a wall closer than this in front of the muzzle, no shot is fired.</summary>
    private const float MuzzleClearance = 0.1f;

    private Action? attackEnded;

    /// <summary>Raised after every shot that was fired.</summary>
    public event Action<Character>? OnShoot;

    public event Action? OnStop;

    public Character? Character { get; private set; }

    /// <summary>False while <see cref="ActorLocks.Gun"/> is held: nothing fires then, not even skills.</summary>
    public bool IsActive => Character is { Locks.Gun.IsHeld: false };

    /// <summary>True from a shot until its weapon reports the end of it.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Whether automatic fire is on.</summary>
    public bool CanTrigger { get; private set; }

    /// <summary>The layers on which this actor can hit something.</summary>
    public int TargetMask { get; init; } = Core.Layers.HeroHitBox;

    /// <summary>The character types that this actor can hurt.</summary>
    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    /// <summary>The time on the battle's clock when the last shot was fired or ended.</summary>
    public double LastSuccessAttack { get; private set; } = double.NegativeInfinity;

    private Action AttackEnded => attackEnded ??= EndAttack;

    private WeaponHandler? Weapons => Character?.WeaponHandler;

    private DetectTargetHandler? Sensor => Character?.Sensor;

    public void SetUp(Character character)
    {
        Character = character;
        IsBusy = false;
    }

    /// <summary>Starts automatic fire.</summary>
    public void Active() => CanTrigger = true;

    public void Stop()
    {
        CanTrigger = false;
        Weapons?.CurrentWeapon?.Release();
        Listeners.Call(OnStop);
    }

    /// <summary>Whether this actor can hurt that character type.</summary>
    public bool IsValid(ECharacterType type) => type == ECharacterType.Damageable || (TargetType & type) != 0;

    /// <summary>Fires at the current target without the wall test.</summary>
    public virtual bool Trigger()
    {
        if (Sensor?.CurrentTarget is not { } target || !CanShoot(Weapons?.CurrentWeapon))
            return false;

        return Fire(Weapons!.CurrentWeapon!, Character!.GetLookDirection(), target);
    }

    public virtual bool Trigger(Vector2 direction, ITarget? trackingTarget) =>
        Trigger(direction, trackingTarget, Weapons?.CurrentWeapon);

    public bool Trigger(Vector2 direction, ITarget? trackingTarget, WeaponBase? weapon)
    {
        if (trackingTarget == null || !CanShoot(weapon) || !weapon!.CanTrigger())
            return false;

        return !IsWalledIn(weapon, direction) && Fire(weapon, direction, trackingTarget);
    }

    /// <summary>Fires one shot on top of the current weapon's rate: it neither waits for the next regular shot nor delays it.</summary>
    public bool TriggerExtra(Vector2 direction, ITarget target) =>
        Weapons?.CurrentWeapon?.OutOfTurn(() => Trigger(direction, target)) == true;

    /// <summary>Each support weapon that fires takes the next target of the list, so that they spread over several.</summary>
    public virtual void TriggerSupportWeapons()
    {
        if (Weapons is not { } weapons)
            return;

        int index = 1;
        for (int i = 0; i < weapons.SupportWeapons.Count; i++)
        {
            WeaponBase weapon = weapons.SupportWeapons[i];
            if (!CanShoot(weapon) || Sensor?.GetTarget(index) is not { } target)
                continue;

            SceneObject muzzle = weapons.GetAttackPoint(weapon);
            Vector2 direction = (target.GetMidPos() - muzzle.Position).Unit();

            // Busy first: a shot may be over before the call returns.
            bool wasBusy = IsBusy;
            IsBusy = true;
            if (weapon.Trigger(muzzle, target.GetMidTransform(), direction, target, AttackEnded))
                index++;
            else
                IsBusy = wasBusy;
        }

        if (index > 1)
            RaiseShoot();
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!CanTrigger || Character == null || Sensor?.CurrentTarget is not { } target)
            return;

        Trigger(Character.GetLookDirection(), target);
        TriggerSupportWeapons();
    }

    private bool CanShoot(WeaponBase? weapon) => weapon != null && IsActive && Character is { IsStun: false, IsDead: false };

    /// <summary>
    /// Whether the barrel ends in or behind a wall. It does not matter when a target stands in front of that wall: the barrel
    /// points into the floor when a low enemy is close.
    /// </summary>
    private bool IsWalledIn(WeaponBase weapon, Vector2 direction)
    {
        int walls = Sensor?.WallMask ?? Core.Layers.Ground;
        SceneObject muzzle = Weapons!.GetAttackPoint(weapon);
        Hit? first = weapon.FindAtBarrel(muzzle, weapon.Mask | walls) ?? Physics.Ray(muzzle.Position, direction * MuzzleClearance, walls);
        return first is { } hit && (1 << hit.Collider.Object.Layer & walls) != 0;
    }

    private bool Fire(WeaponBase weapon, Vector2 direction, ITarget target)
    {
        bool wasBusy = IsBusy;
        IsBusy = true;
        if (!weapon.Trigger(Weapons!.GetAttackPoint(weapon), target.GetMidTransform(), direction, target, AttackEnded))
        {
            IsBusy = wasBusy;
            return false;
        }

        RaiseShoot();
        return true;
    }

    private void RaiseShoot()
    {
        Listeners.Call(OnShoot, Character!);
        Character!.AnimationHandler?.SetShoot();
        LastSuccessAttack = Clock.Now;
    }

    private void EndAttack()
    {
        if (Character is { } character)
            Messenger.Broadcast(EventKey.OnAttack, character);
        IsBusy = false;
        LastSuccessAttack = Clock.Now;
    }
}
