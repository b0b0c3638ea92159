using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Every weapon that an actor fires or swings. The definition is shared and stays as it is; <see cref="SetUp"/> makes the
/// copy that one actor uses.
/// </summary>
public abstract class WeaponBase
{
    /// <summary>What is seen of it, apart from what the actor's own figure holds.</summary>
    public virtual Weapon? View => null;

    /// <summary>The skin under which its holder's figure wears it, "" for none.</summary>
    public virtual string Skin => "";

    public abstract WeaponBase SetUp(Character holder);

    /// <summary>Gives it the numbers and passives of an item.</summary>
    public abstract void SetItemEquipment(EquipableItem? item);

    /// <summary>None: it shoots from where its holder's weapons do.</summary>
    public virtual SceneObject? GetShootPoint() => null;

    /// <summary>What one hit deals, computed anew for each.</summary>
    public abstract int GetDamage();

    /// <summary>How far its shots reach: nobody farther away is aimed at.</summary>
    public abstract float GetRange();

    /// <summary>Whether enough time has passed since the last shot.</summary>
    public abstract bool CanTrigger();

    /// <param name="triggerPos">The shot begins here.</param>
    /// <param name="target">What to aim at.</param>
    /// <param name="facing">Where the holder looks.</param>
    /// <param name="trackingTarget">Whom homing shots follow.</param>
    /// <param name="onEnded">Called once, when the attack is over; that may be before this returns.</param>
    /// <returns>Whether a shot was started.</returns>
    public virtual bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action onEnded) => false;

    /// <summary>The holder has stopped attacking.</summary>
    public virtual void Release()
    {
    }

    public virtual void Destroy()
    {
    }
}
