using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// The visible part of a weapon. Its children are the barrels; the first child of each barrel is the muzzle, which holds the
/// flash. The view follows the holder's hand, and all barrels point in the direction of aim.
/// </summary>
public class Weapon : Component
{
    private const float ShakePower = 0.5f;

    private SceneObject? hand;
    private int index;

    public Character? Character { get; private set; }

    /// <summary>The offset from the holder's hand.</summary>
    public Vector2 DefaultPosition
    {
        get;
        set => Object.LocalPosition = field = value;
    }

    private SceneObject Barrel => Object.Children[index % Object.Children.Count];

    public virtual void SetUp(Character holder, WeaponBase weapon)
    {
        Character = holder;
        hand = holder.WeaponHandler?.Object ?? holder.Object;
        SetActive(true);
        Object.SetActive(true);
    }

    public void SetActive(bool active)
    {
        foreach (SceneObject barrel in Object.Children)
            barrel.SetActive(active);
    }

    /// <summary>Rotates all barrels up or down; <see cref="Flip"/> sets the side.</summary>
    public void Rotate(Vector2 direction)
    {
        foreach (SceneObject barrel in Object.Children)
            barrel.LocalRotation = MathF.Atan2(direction.Y, MathF.Abs(direction.X)) * (180 / MathF.PI);
    }

    /// <summary>Faces left for negative directions and right for positive ones; 0 changes nothing.</summary>
    public void Flip(float direction)
    {
        if (direction != 0)
            Object.FacesLeft = direction < 0;
    }

    public SceneObject GetShootPoint() => Barrel.Children[0];

    /// <summary>Moves on to the next barrel.</summary>
    public void SetNextShootPoint() => index++;

    /// <summary>Plays the muzzle flash.</summary>
    public virtual void Trigger()
    {
        if (Barrel.Find<Graphic>() is { IsVisible: true })
            GetShootPoint().FindBelow<Particles>()?.Play();
    }

    /// <summary>Plays the recoil of a shot.</summary>
    public void PlayTriggerImpact(float knockBackTime, float knockBack) => Run(Barrel.Shake(this, knockBackTime, ShakePower, knockBack));

    protected override void OnLateUpdate(float delta)
    {
        if (hand is { IsAlive: true })
            Object.LocalPosition = hand.DrawPosition + DefaultPosition;
    }
}
