using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The base of all weapons. The definition is shared and immutable; <see cref="SetUp"/> creates the instance that one actor
/// uses.
/// </summary>
public abstract class WeaponBase
{
    /// <summary>Tolerance for rounding errors in the clock.</summary>
    private const double Tolerance = 1e-6;

    private List<IPassive> allPassivesForThisWeapon = [];
    private double lastTrigger = double.NegativeInfinity;
    private double interval;
    private Character? character;
    private float fireRate;
    private float bulletVelocity = 1;

    /// <summary>The id of the weapon's item.</summary>
    public string Id { get; init; } = "";

    /// <summary>The name of the picture in menus; the id by default.</summary>
    public string Icon
    {
        get => field ??= Id;
        init;
    }

    /// <summary>The name of the picture in the holder's hands; the id by default.</summary>
    public string MainTexture
    {
        get => field ??= Id;
        init;
    }

    public int BaseDamage { get; init; }

    /// <summary>Shots per second. 0 uses the holder's fire rate; a negative rate has no interval.</summary>
    public float FireRate
    {
        get => fireRate;
        init => fireRate = value;
    }

    /// <summary>The range for holders without a range stat.</summary>
    public float Range { get; init; } = 10;

    public float BulletVelocity
    {
        get => bulletVelocity;
        init => bulletVelocity = value;
    }

    /// <summary>A configuration value for the holder, such as "[{0}]BulletSpeed", replaces <see cref="BulletVelocity"/>.</summary>
    public ValueConfigSearch BulletVelocityConfig { get; init; } = new();

    public ValueConfigSearch DamageMultiplier { get; init; } = new("", "1");

    /// <summary>The strength and duration of the recoil that the view shows.</summary>
    public float KnockBack { get; init; }

    /// <inheritdoc cref="KnockBack"/>
    public float KnockBackTime { get; init; } = 0.2f;

    /// <summary>The addresses of the passives that the weapon adds to its holder.</summary>
    public IReadOnlyList<string> WeaponPassives { get; init; } = [];

    /// <summary>The holder of this instance.</summary>
    public Character Character => character ?? throw new InvalidOperationException($"{Id} is a definition: it has no holder.");

    public int Mask { get; private set; }

    public EquippableItem? EquippableItem { get; private set; }

    /// <summary>The item's row in the table of weapons, if there is one.</summary>
    public WeaponEntity? WeaponEntity { get; private set; }

    public Stat DamageStat { get; private set; } = new();

    public IReadOnlyList<IPassive> AllPassivesForThisWeapon => allPassivesForThisWeapon;

    /// <summary>The floating view; null for a weapon that is part of the holder's figure.</summary>
    public virtual Weapon? View => null;

    /// <summary>The skin that shows the weapon on the holder's figure; empty for none.</summary>
    public virtual string Skin => "";

    /// <summary>The factor of the damage of each hit.</summary>
    protected float HitFactor { get; set; } = 1;

    public virtual WeaponBase SetUp(Character holder)
    {
        WeaponBase weapon = (WeaponBase)MemberwiseClone();
        weapon.character = holder;
        weapon.Mask = holder.AttackHandler?.TargetMask ?? 0;
        weapon.HitFactor = DamageMultiplier.Clone().For(holder.Object);
        weapon.bulletVelocity = BulletVelocityConfig.Clone().For(holder.Object) is not 0 and float speed ? speed : BulletVelocity;
        weapon.DamageStat = new Stat(BaseDamage);
        weapon.allPassivesForThisWeapon = [];
        return weapon;
    }

    /// <summary>Applies the values of an item and starts the passives. One that fails does not affect the others.</summary>
    public virtual void SetItemEquipment(EquippableItem? item)
    {
        if (item == null)
            return;

        EquippableItem = item;
        WeaponEntity = DataManager.Base.Weapon.Get(item.Id);
        foreach (string address in WeaponPassives)
            if (EquipmentPassives.Start(address, item, Character, Character.WeaponHolder) is { } passive)
                allPassivesForThisWeapon.Add(passive);
    }

    /// <summary>Null: shots start at the holder's own shoot point.</summary>
    public virtual SceneObject? GetShootPoint() => null;

    /// <summary>The damage of one hit, computed for each hit.</summary>
    public virtual int GetDamage()
    {
        DamageStat.BaseValue = (int)((WeaponEntity?.OutputDmg ?? 1) * Character.GetStatValue(StatKey.Dmg));
        return (int)(DamageStat.Value * HitFactor);
    }

    public float GetFireRate() => FireRate != 0 ? FireRate : Character.GetStatValue(StatKey.FireRate);

    /// <summary>The range of the shots. Targets farther away are not aimed at.</summary>
    public virtual float GetRange() => (int)Character.GetStatValue(StatKey.Range) is not 0 and int range ? range : Range;

    public float GetBulletVelocity() =>
        EquippableItem?.GetStat(StatKey.SpeedBullet) is { Value: not 0 and float speed } ? speed : BulletVelocity;

    public Sprite? GetIcon() => ResourcesLoader.GetSprite(AtlasName.Equipment, Icon);

    public Sprite GetGunTexture() => Sprites.Get($"guns/{MainTexture}");

    /// <summary>The first thing of these layers between the holder's body and the muzzle.</summary>
    public Hit? FindAtBarrel(SceneObject muzzle, int mask)
    {
        Vector2 body = Character.GetMidPos();
        return Physics.Ray(body, muzzle.Position - body, mask);
    }

    /// <summary>Where a shot starts: at the muzzle, or at a target that stands closer to the holder.</summary>
    public Vector2 GetShotStart(SceneObject muzzle) => FindAtBarrel(muzzle, Mask)?.Point ?? muzzle.Position;

    public void AddModifierDamage(StatModifier modifier) => DamageStat.AddModifier(modifier);

    /// <summary>Whether the interval since the last shot has passed.</summary>
    public virtual bool CanTrigger()
    {
        interval = FireRate < 0 ? 0 : 1 / GetFireRate();
        return Clock.Now - lastTrigger >= interval - Tolerance;
    }

    /// <param name="triggerPos">The start of the shot.</param>
    /// <param name="target">The target to aim at.</param>
    /// <param name="facing">The direction of aim.</param>
    /// <param name="trackingTarget">The target that homing shots follow.</param>
    /// <param name="onEnded">Called once when the attack is over, possibly before this method returns.</param>
    /// <returns>Whether a shot was started.</returns>
    public virtual bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded) => false;

    /// <summary>Calls a trigger without regard to the interval, and does not restart the interval of regular shots.</summary>
    public bool OutOfTurn(Func<bool> trigger)
    {
        double regular = lastTrigger;
        lastTrigger = double.NegativeInfinity;
        bool hasFired = trigger();
        lastTrigger = regular;
        return hasFired;
    }

    /// <summary>Called when the holder stops attacking.</summary>
    public virtual void Release()
    {
    }

    /// <summary>Also removes the weapon's passives from its holder.</summary>
    public virtual void Destroy()
    {
        foreach (IPassive passive in allPassivesForThisWeapon)
            Character.PassiveEngine.RemovePassive(passive);
        allPassivesForThisWeapon.Clear();
    }

    /// <summary>Uses the values of a row without an item.</summary>
    protected void TakeRow(WeaponEntity row) => (WeaponEntity, fireRate, bulletVelocity) = (row, row.FireRate, row.BulletVelocity);

    /// <summary>Starts the interval until the next shot.</summary>
    protected void RestartInterval() => lastTrigger = Clock.Now;

    /// <summary>
    /// Starts the interval until the next shot. Triggers come with fixed steps, so the delay of this one is subtracted from
    /// the next interval; a rate of twelve shots per second gives exactly twelve.
    /// </summary>
    protected void CountTrigger()
    {
        double late = Clock.Now - lastTrigger - interval;
        lastTrigger = Clock.Now - (late < TimeKeeper.Step ? Math.Max(late, 0) : 0);
    }
}
