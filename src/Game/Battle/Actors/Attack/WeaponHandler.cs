using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Owns an actor's weapons: the loadout, the current weapon and the point from which each one shoots.</summary>
public sealed class WeaponHandler : Component
{
    private const float ShownAfter = 0.7f;
    private const float SupportWeaponOffset = 1.5f;
    private const float SupportAngle = 30;

    private readonly List<WeaponData> weaponDatas = [];
    private readonly List<WeaponBase> weaponInstance = [];
    private readonly List<WeaponBase> supportWeaponInstance = [];
    private readonly Dictionary<WeaponBase, SceneObject> shootPointDict = [];

    public event Action<WeaponHandler, WeaponBase?>? OnWeaponChanged;

    public ActorBase? Actor { get; private set; }

    /// <summary>The attack points of weapons without one of their own, by their index in the loadout.</summary>
    public IReadOnlyList<SceneObject> DefaultAttackPoints { get; init; } = [];

    /// <summary>The definitions from which the next set-up makes the weapons.</summary>
    public IReadOnlyList<WeaponData> WeaponDatas => weaponDatas;

    public IReadOnlyList<WeaponBase> Weapons => weaponInstance;

    public IReadOnlyList<WeaponBase> SupportWeapons => supportWeaponInstance;

    public int CurrentWeaponIndex { get; private set; }

    public WeaponBase? CurrentWeapon => GetWeapon(CurrentWeaponIndex);

    public SceneObject DefaultAttackPoint =>
        CurrentWeaponIndex < DefaultAttackPoints.Count ? DefaultAttackPoints[CurrentWeaponIndex] : Object;

    /// <summary>Creates the weapons of the loadout and removes those of an earlier set-up.</summary>
    public void SetUp(ActorBase actor)
    {
        Actor = actor;
        Destroy();
        for (int i = 0; i < weaponDatas.Count; i++)
            Arm(weaponDatas[i], i);

        SetWeapon(0);
        if (IsEnabled)
            ShowLater();
    }

    /// <summary>Adds a weapon to the loadout; the next set-up creates it.</summary>
    public void LoadWeapon(WeaponBase weapon, EquippableItem? item) => weaponDatas.Add(new WeaponData(weapon, item));

    /// <summary>Replaces the first weapon of the loadout; the next set-up creates it.</summary>
    public void ChangeWeapon(WeaponBase weapon, EquippableItem? item)
    {
        if (weaponDatas.Count > 0)
            weaponDatas[0] = new WeaponData(weapon, item);
        else
            LoadWeapon(weapon, item);
    }

    public void SetWeapon(int index)
    {
        CurrentWeaponIndex = index;
        Listeners.Call(OnWeaponChanged, this, CurrentWeapon);
    }

    public WeaponBase? GetWeapon(int index) => index < weaponInstance.Count ? weaponInstance[index] : null;

    public WeaponBase? GetLastWeapon() => weaponInstance.Count > 0 ? weaponInstance[^1] : null;

    public SceneObject GetAttackPoint(WeaponBase? weapon) =>
        weapon != null && shootPointDict.TryGetValue(weapon, out SceneObject? point) ? point : DefaultAttackPoint;

    public SceneObject GetCurrentAttackPoint() => GetAttackPoint(CurrentWeapon);

    /// <inheritdoc cref="WeaponBase.GetShotStart"/>
    public Vector2 GetCurrentShotStart() => CurrentWeapon?.GetShotStart(GetCurrentAttackPoint()) ?? GetCurrentAttackPoint().Position;

    /// <summary>Adds a weapon that floats around the actor.</summary>
    public void SetSupportWeapon(WeaponBase template)
    {
        if (Actor is not Character character)
            return;

        WeaponBase weapon = template.SetUp(character);
        supportWeaponInstance.Add(weapon);
        shootPointDict[weapon] = weapon.GetShootPoint() ?? DefaultAttackPoint;

        for (int i = 0; i < supportWeaponInstance.Count; i++)
        {
            // The middle one floats straight above.
            float angle = ((i - supportWeaponInstance.Count / 2) * SupportAngle + 90) * (MathF.PI / 180);
            supportWeaponInstance[i].View?.DefaultPosition = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * SupportWeaponOffset;
            supportWeaponInstance[i].View?.SetActive(Object.IsActiveInScene);
        }
    }

    /// <summary>Releases the triggers of all weapons.</summary>
    public void Stop()
    {
        foreach (WeaponBase weapon in weaponInstance)
            weapon.Release();
    }

    public void Destroy()
    {
        foreach (WeaponBase weapon in weaponInstance)
        {
            shootPointDict.Remove(weapon);
            weapon.Destroy();
        }

        weaponInstance.Clear();
    }

    /// <summary>Removes all weapons and clears the loadout.</summary>
    public void ClearPool()
    {
        weaponDatas.Clear();
        Destroy();
    }

    public void ActiveVisual(bool active)
    {
        foreach (WeaponBase weapon in supportWeaponInstance)
            weapon.View?.SetActive(active);
        foreach (WeaponBase weapon in weaponInstance)
            weapon.View?.SetActive(active);
    }

    protected override void OnEnabled() => ShowLater();

    protected override void OnDisabled() => ActiveVisual(false);

    protected override void OnDestroyed()
    {
        Destroy();
        foreach (WeaponBase weapon in supportWeaponInstance)
            weapon.Destroy();
        supportWeaponInstance.Clear();
    }

    /// <summary>A weapon that cannot be made leaves the others alone.</summary>
    private void Arm(WeaponData data, int place)
    {
        if (Actor is not Character character)
            return;

        WeaponBase weapon = data.Weapon.SetUp(character);
        weaponInstance.Add(weapon);
        weapon.View?.Flip(character.GetFacingDirection());
        shootPointDict[weapon] = weapon.GetShootPoint() ?? (place < DefaultAttackPoints.Count ? DefaultAttackPoints[place] : Object);
        weapon.SetItemEquipment(data.Item);
    }

    private void ShowLater()
    {
        ActiveVisual(false);
        double shown = GameTime.Now + ShownAfter;
        Run(Show());

        async Task Show()
        {
            await Until(() => GameTime.Now >= shown);
            ActiveVisual(true);
        }
    }
}
