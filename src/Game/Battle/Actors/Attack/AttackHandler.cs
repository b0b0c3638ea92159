using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Decides when to fire: while it may, it asks the current weapon in every fixed step, and the weapon's rate decides.
/// Skills fire it on demand.
/// </summary>
public class AttackHandler : Component
{
    /// <summary>A wall nearer than this stops a shot before it leaves.</summary>
    private const float MuzzleRoom = 0.1f;

    private Action? attackEnded;

    /// <summary>After every shot that left.</summary>
    public event Action<Character>? OnShoot;

    public event Action? OnStop;

    public Character? Character { get; private set; }

    /// <summary>False while <see cref="ActorLocks.Gun"/> is held: nothing fires then, not even skills.</summary>
    public bool IsActive => Character is { Locks.Gun.IsHeld: false };

    /// <summary>A shot is under way: its weapon has not reported its end.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Fires by itself.</summary>
    public bool CanTrigger { get; private set; }

    /// <summary>Layers of those whom this actor may hurt.</summary>
    public int TargetMask { get; init; } = Core.Layers.HeroHitBox;

    /// <summary>Kinds of those whom this actor may hurt.</summary>
    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    /// <summary>When the last shot left or ended, on the battle's clock.</summary>
    public double LastSuccessAttack { get; private set; } = double.NegativeInfinity;

    private Action AttackEnded => attackEnded ??= EndAttack;

    private WeaponHandler? Weapons => Character?.WeaponHandler;

    private DetectTargetHandler? Sensor => Character?.Sensor;

    public void SetUp(Character character)
    {
        Character = character;
        IsBusy = false;
    }

    /// <summary>From now on it fires by itself.</summary>
    public void Active() => CanTrigger = true;

    public void Stop()
    {
        CanTrigger = false;
        Weapons?.CurrentWeapon?.Release();
        Listeners.Call(OnStop);
    }

    /// <summary>Whether such a one may be hurt.</summary>
    public bool IsValid(ECharacterType type) => type == ECharacterType.Damageable || (TargetType & type) != 0;

    /// <summary>Fires at the current target, wherever a wall stands.</summary>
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

        Vector2 muzzle = Weapons!.GetAttackPoint(weapon).Position;
        return Physics.Ray(muzzle, direction * MuzzleRoom, Sensor?.WallMask ?? Core.Layers.Ground) == null
            && Fire(weapon, direction, trackingTarget);
    }

    /// <summary>Fires one shot on top of the current weapon's rate: it neither waits for the next regular shot nor delays it.</summary>
    public bool TriggerExtra(Vector2 direction, ITarget target) =>
        Weapons?.CurrentWeapon?.OutOfTurn(() => Trigger(direction, target)) == true;

    /// <summary>Each support weapon that fires leaves its target to itself: the next one takes the next.</summary>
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
            TellShot();
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!CanTrigger || Character == null || Sensor?.CurrentTarget is not { } target)
            return;

        Trigger(Character.GetLookDirection(), target);
        TriggerSupportWeapons();
    }

    private bool CanShoot(WeaponBase? weapon) => weapon != null && IsActive && Character is { IsStun: false, IsDead: false };

    private bool Fire(WeaponBase weapon, Vector2 direction, ITarget target)
    {
        bool wasBusy = IsBusy;
        IsBusy = true;
        if (!weapon.Trigger(Weapons!.GetAttackPoint(weapon), target.GetMidTransform(), direction, target, AttackEnded))
        {
            IsBusy = wasBusy;
            return false;
        }

        TellShot();
        return true;
    }

    private void TellShot()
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
