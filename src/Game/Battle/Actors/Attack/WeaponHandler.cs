using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Owns an actor's weapons: the loadout, the current weapon and the point from which each one shoots.</summary>
public sealed class WeaponHandler : Component
{
    private const float ShownAfter = 0.7f;
    private const float SupportOffset = 1.5f;
    private const float SupportAngle = 30;

    private readonly List<WeaponData> loadout = [];
    private readonly List<WeaponBase> weapons = [];
    private readonly List<WeaponBase> supportWeapons = [];
    private readonly Dictionary<WeaponBase, SceneObject> shootPoints = [];

    public event Action<WeaponHandler, WeaponBase?>? OnWeaponChanged;

    public ActorBase? Actor { get; private set; }

    /// <summary>The attack points of weapons without one of their own, by their index in the loadout.</summary>
    public IReadOnlyList<SceneObject> DefaultAttackPoints { get; init; } = [];

    /// <summary>The definitions from which the next set-up makes the weapons.</summary>
    public IReadOnlyList<WeaponData> Loadout => loadout;

    public IReadOnlyList<WeaponBase> Weapons => weapons;

    public IReadOnlyList<WeaponBase> SupportWeapons => supportWeapons;

    public int CurrentWeaponIndex { get; private set; }

    public WeaponBase? CurrentWeapon => GetWeapon(CurrentWeaponIndex);

    public SceneObject DefaultAttackPoint =>
        CurrentWeaponIndex < DefaultAttackPoints.Count ? DefaultAttackPoints[CurrentWeaponIndex] : Object;

    /// <summary>Creates the weapons of the loadout and removes those of an earlier set-up.</summary>
    public void SetUp(ActorBase actor)
    {
        Actor = actor;
        Destroy();
        for (int i = 0; i < loadout.Count; i++)
            Arm(loadout[i], i);

        SetWeapon(0);
        if (IsEnabled)
            ShowLater();
    }

    /// <summary>Adds a weapon to the loadout; the next set-up creates it.</summary>
    public void LoadWeapon(WeaponBase weapon, EquippableItem? item) => loadout.Add(new WeaponData(weapon, item));

    /// <summary>Replaces the first weapon of the loadout; the next set-up creates it.</summary>
    public void ChangeWeapon(WeaponBase weapon, EquippableItem? item)
    {
        if (loadout.Count > 0)
            loadout[0] = new WeaponData(weapon, item);
        else
            LoadWeapon(weapon, item);
    }

    public void SetWeapon(int index)
    {
        CurrentWeaponIndex = index;
        Listeners.Call(OnWeaponChanged, this, CurrentWeapon);
    }

    public WeaponBase? GetWeapon(int index) => index < weapons.Count ? weapons[index] : null;

    public WeaponBase? GetLastWeapon() => weapons.Count > 0 ? weapons[^1] : null;

    public SceneObject GetAttackPoint(WeaponBase? weapon) =>
        weapon != null && shootPoints.TryGetValue(weapon, out SceneObject? point) ? point : DefaultAttackPoint;

    public SceneObject GetCurrentAttackPoint() => GetAttackPoint(CurrentWeapon);

    /// <summary>Adds a weapon that floats around the actor.</summary>
    public void SetSupportWeapon(WeaponBase template)
    {
        if (Actor is not Character character)
            return;

        WeaponBase weapon = template.SetUp(character);
        supportWeapons.Add(weapon);
        shootPoints[weapon] = weapon.GetShootPoint() ?? DefaultAttackPoint;

        for (int i = 0; i < supportWeapons.Count; i++)
        {
            // The middle one floats straight above.
            float angle = ((i - supportWeapons.Count / 2) * SupportAngle + 90) * (MathF.PI / 180);
            supportWeapons[i].View?.DefaultPosition = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * SupportOffset;
            supportWeapons[i].View?.SetActive(Object.IsActiveInScene);
        }
    }

    /// <summary>Releases the triggers of all weapons.</summary>
    public void Stop()
    {
        foreach (WeaponBase weapon in weapons)
            weapon.Release();
    }

    public void Destroy()
    {
        foreach (WeaponBase weapon in weapons)
        {
            shootPoints.Remove(weapon);
            weapon.Destroy();
        }

        weapons.Clear();
    }

    /// <summary>Removes all weapons and clears the loadout.</summary>
    public void ClearPool()
    {
        loadout.Clear();
        Destroy();
    }

    public void ActiveVisual(bool active)
    {
        foreach (WeaponBase weapon in supportWeapons)
            weapon.View?.SetActive(active);
        foreach (WeaponBase weapon in weapons)
            weapon.View?.SetActive(active);
    }

    protected override void OnEnabled() => ShowLater();

    protected override void OnDisabled() => ActiveVisual(false);

    protected override void OnDestroyed()
    {
        Destroy();
        foreach (WeaponBase weapon in supportWeapons)
            weapon.Destroy();
        supportWeapons.Clear();
    }

    /// <summary>A weapon that cannot be made leaves the others alone.</summary>
    private void Arm(WeaponData data, int place)
    {
        if (Actor is not Character character)
            return;

        WeaponBase weapon = data.Weapon.SetUp(character);
        weapons.Add(weapon);
        weapon.View?.Flip(character.GetFacingDirection());
        shootPoints[weapon] = weapon.GetShootPoint() ?? (place < DefaultAttackPoints.Count ? DefaultAttackPoints[place] : Object);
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
