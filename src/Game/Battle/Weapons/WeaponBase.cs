using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Every weapon that an actor fires or swings. The definition is shared and stays as it is; <see cref="SetUp"/> makes the
/// copy that one actor uses.
/// </summary>
public abstract class WeaponBase
{
    /// <summary>Rounding may make a step a hair shorter than it should be.</summary>
    private const double Hair = 1e-6;

    private List<IPassive> allPassivesForThisWeapon = [];
    private double lastTrigger = double.NegativeInfinity;
    private double interval;
    private Character? character;
    private float fireRate;
    private float bulletVelocity = 1;

    /// <summary>The item that it belongs to.</summary>
    public string Id { get; init; } = "";

    /// <summary>The name of its picture in menus. It is named like the weapon unless that says otherwise.</summary>
    public string Icon
    {
        get => field ??= Id;
        init;
    }

    /// <summary>The name of its picture in somebody's hands.</summary>
    public string MainTexture
    {
        get => field ??= Id;
        init;
    }

    public int BaseDamage { get; init; }

    /// <summary>Shots a second. 0 leaves it to the holder's own rate, less than 0 lets it fire whenever it is asked.</summary>
    public float FireRate
    {
        get => fireRate;
        init => fireRate = value;
    }

    /// <summary>How far it reaches if the holder has no range of his own.</summary>
    public float Range { get; init; } = 10;

    public float BulletVelocity
    {
        get => bulletVelocity;
        init => bulletVelocity = value;
    }

    /// <summary>A row that names the holder, such as "[{0}]BulletSpeed", replaces <see cref="BulletVelocity"/>.</summary>
    public ValueConfigSearch BulletVelocityConfig { get; init; } = new();

    public ValueConfigSearch DamageMultiplier { get; init; } = new("", "1");

    /// <summary>How strongly its view is shaken by a shot, and for how long.</summary>
    public float KnockBack { get; init; }

    /// <inheritdoc cref="KnockBack"/>
    public float KnockBackTime { get; init; } = 0.2f;

    /// <summary>Addresses of the passives that come with it.</summary>
    public IReadOnlyList<string> WeaponPassives { get; init; } = [];

    /// <summary>Who uses this copy.</summary>
    public Character Character => character ?? throw new InvalidOperationException($"{Id} is a definition: it has no holder.");

    public int Mask { get; private set; }

    public EquippableItem? EquippableItem { get; private set; }

    /// <summary>The item's row in the table of guns, if it has one.</summary>
    public WeaponEntity? WeaponEntity { get; private set; }

    public Stat DamageStat { get; private set; } = new();

    public IReadOnlyList<IPassive> AllPassivesForThisWeapon => allPassivesForThisWeapon;

    /// <summary>What is seen of it, apart from what the actor's own figure holds.</summary>
    public virtual Weapon? View => null;

    /// <summary>The skin under which its holder's figure wears it, "" for none.</summary>
    public virtual string Skin => "";

    /// <summary>The factor of every hit.</summary>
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

    /// <summary>Gives it the numbers of an item, and starts its passives. One that cannot be made leaves the others alone.</summary>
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

    /// <summary>None: it shoots from where its holder's weapons do.</summary>
    public virtual SceneObject? GetShootPoint() => null;

    /// <summary>What one hit deals, computed anew for each.</summary>
    public virtual int GetDamage()
    {
        DamageStat.BaseValue = (int)((WeaponEntity?.OutputDmg ?? 1) * Character.GetStatValue(StatKey.Dmg));
        return (int)(DamageStat.Value * HitFactor);
    }

    public float GetFireRate() => FireRate != 0 ? FireRate : Character.GetStatValue(StatKey.FireRate);

    /// <summary>How far its shots reach: nobody farther away is aimed at.</summary>
    public virtual float GetRange() => (int)Character.GetStatValue(StatKey.Range) is not 0 and int range ? range : Range;

    public float GetBulletVelocity() =>
        EquippableItem?.GetStat(StatKey.SpeedBullet) is { Value: not 0 and float speed } ? speed : BulletVelocity;

    public Sprite? GetIcon() => ResourcesLoader.GetSprite(AtlasName.Equipment, Icon);

    public Sprite GetGunTexture() => Sprites.Get($"guns/{MainTexture}");

    public void AddModifierDamage(StatModifier modifier) => DamageStat.AddModifier(modifier);

    /// <summary>Whether enough time has passed since the last shot.</summary>
    public virtual bool CanTrigger()
    {
        interval = FireRate < 0 ? 0 : 1 / GetFireRate();
        return Clock.Now - lastTrigger >= interval - Hair;
    }

    /// <param name="triggerPos">The shot begins here.</param>
    /// <param name="target">What to aim at.</param>
    /// <param name="facing">Where the holder looks.</param>
    /// <param name="trackingTarget">Whom homing shots follow.</param>
    /// <param name="onEnded">Called once, when the attack is over; that may be before this returns.</param>
    /// <returns>Whether a shot was started.</returns>
    public virtual bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded) => false;

    /// <summary>Calls a trigger as if the weapon were ready, and leaves the interval of the regular shots as it was.</summary>
    public bool OutOfTurn(Func<bool> trigger)
    {
        double regular = lastTrigger;
        lastTrigger = double.NegativeInfinity;
        bool hasFired = trigger();
        lastTrigger = regular;
        return hasFired;
    }

    /// <summary>The holder has stopped attacking.</summary>
    public virtual void Release()
    {
    }

    /// <summary>What it could do goes with it.</summary>
    public virtual void Destroy()
    {
        foreach (IPassive passive in allPassivesForThisWeapon)
            Character.PassiveEngine.RemovePassive(passive);
        allPassivesForThisWeapon.Clear();
    }

    /// <summary>Lets it shoot as its row says, without an item.</summary>
    protected void TakeRow(WeaponEntity row) => (WeaponEntity, fireRate, bulletVelocity) = (row, row.FireRate, row.BulletVelocity);

    /// <summary>The interval until the next shot counts from now.</summary>
    protected void RestartInterval() => lastTrigger = Clock.Now;

    /// <summary>
    /// A shot leaves now. Shots leave with fixed steps, so what the step was late counts for the next one: twelve a second
    /// are twelve.
    /// </summary>
    protected void CountTrigger()
    {
        double late = Clock.Now - lastTrigger - interval;
        lastTrigger = Clock.Now - (late < TimeKeeper.Step ? Math.Max(late, 0) : 0);
    }
}
