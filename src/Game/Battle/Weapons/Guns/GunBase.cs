using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A weapon that fires bullets. Each shot starts all its patterns and ends when the last of them has completed.</summary>
public class GunBase : WeaponBase
{
    private const string PlainBullet = "Bullet/RifleGun";

    private List<ShootPatternBase> shootPatternInstances = [];
    private IReadOnlyList<WeaponBase> attachedWeapons = [];
    private string weaponRef = "";
    private string bullet = "";
    private string flash = "";

    // A pool of shots, because each trigger needs one.
    private Stack<Shot> spareShots = [];

    /// <summary>Each shot plays one of them. Sound, bullet and flash have the gun's name by default.</summary>
    public IReadOnlyList<string> FireSFXs
    {
        get => field ??= Sounds.VariantsOf($"Gun/{Id}");
        init;
    }

    public float SoundVolume { get; init; } = 0.45f;

    /// <summary>The address of the bullet template.</summary>
    public string BulletRef
    {
        get => field ??= $"Bullet/{Id}";
        init;
    }

    /// <summary>The address of the view template; empty for a gun that is part of the holder's figure.</summary>
    public string WeaponRef
    {
        get => weaponRef;
        init => weaponRef = value;
    }

    /// <summary>The address of the muzzle flash.</summary>
    public string MuzzleEffect
    {
        get => field ??= $"VFX_Muzzle_{Id}";
        init;
    }

    public IReadOnlyList<ShootPatternBase> ShootPatterns { get; init; } = [];

    /// <summary>Further guns that are set up with this one.</summary>
    public IReadOnlyList<WeaponBase> AttachedWeapons
    {
        get => attachedWeapons;
        init => attachedWeapons = value;
    }

    public override Weapon? View => WeaponObj;

    public override string Skin => WeaponRef == "" ? Id : "";

    protected Weapon? WeaponObj { get; private set; }

    /// <summary>A definition of the same gun that floats beside its holder instead of being held.</summary>
    public GunBase Floating()
    {
        GunBase gun = (GunBase)MemberwiseClone();
        gun.weaponRef = $"GunView/{Id}";
        if (DataManager.Base.Weapon.Get(Id) is { } row)
            gun.TakeRow(row);
        return gun;
    }

    public override WeaponBase SetUp(Character holder)
    {
        GunBase gun = (GunBase)base.SetUp(holder);
        if (WeaponRef != "")
        {
            gun.WeaponObj = Scenes.Current.Add(Host.Current.Templates.Create(WeaponRef)).Get<Weapon>();
            gun.WeaponObj.SetUp(holder, this);
        }

        gun.bullet = Known(BulletRef, PlainBullet);
        gun.flash = Known(MuzzleEffect, "");
        gun.attachedWeapons = [.. attachedWeapons.Select(weapon => weapon.SetUp(holder))];
        gun.shootPatternInstances = [.. ShootPatterns.Select(pattern => pattern.SetUp(holder))];
        gun.spareShots = [];
        return gun;
    }

    public override SceneObject? GetShootPoint() => WeaponObj?.GetShootPoint();

    /// <summary>The patterns of this instance. Changes apply from the next shot on.</summary>
    public IReadOnlyList<ShootPatternBase> GetShootPattern() => shootPatternInstances;

    /// <returns>The gun's own instance of the pattern.</returns>
    public ShootPatternBase AddShootPattern(ShootPatternBase pattern)
    {
        shootPatternInstances.Add(pattern.SetUp(Character));
        return shootPatternInstances[^1];
    }

    public void RemoveShootPattern(ShootPatternBase instance) => shootPatternInstances.Remove(instance);

    public void SetDamageMultiply(float mul) => HitFactor = mul;

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (!CanTrigger())
            return false;

        CountTrigger();
        WeaponObj?.Trigger();
        if (flash != "")
            GameObjectSpawner.Get<EffectAbstract>(flash).Active(triggerPos);

        if (!spareShots.TryPop(out Shot? shot))
            shot = new Shot(this);
        shot.Begin(triggerPos, target, facing, trackingTarget, bullet);
        Character.Run(TriggerPattern(shot, onEnded));
        return true;
    }

    public virtual void PlayTriggerSFX()
    {
        if (FireSFXs.Count > 0)
            Character.SoundHandler?.PlayOneShot(Sounds.Find(Dice.Pick(FireSFXs)), SoundVolume);
    }

    public void PlayTriggerImpact() => WeaponObj?.PlayTriggerImpact(KnockBackTime, KnockBack);

    /// <summary>Shots in progress are cancelled and still call back.</summary>
    public override void Destroy()
    {
        base.Destroy();
        foreach (ShootPatternBase pattern in shootPatternInstances)
            pattern.Destroy();
        shootPatternInstances.Clear();
        WeaponObj?.Object.Destroy();
    }

    /// <summary>Returns a fallback for a missing template, so that the gun still fires.</summary>
    private string Known(string address, string instead)
    {
        if (address == "" || Host.Current.Templates.Has(address))
            return address;

        Logger.Missing($"[Guns] {Id} asks for \"{address}\", which does not exist");
        return instead;
    }

    /// <summary>Runs all patterns at the same time.</summary>
    private async Task TriggerPattern(Shot shot, Action? onEnded)
    {
        List<Task>? lasting = null;
        try
        {
            for (int i = 0, count = shootPatternInstances.Count; i < count; i++)
            {
                Task pattern = shootPatternInstances[i].Trigger(shot);
                if (!pattern.IsCompletedSuccessfully)
                    (lasting ??= []).Add(pattern);
            }

            if (lasting != null)
                await Task.WhenAll(lasting);
        }
        finally
        {
            spareShots.Push(shot);
            onEnded?.Invoke();
        }
    }
}
