using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// What is seen of a weapon. Its children are the barrels; the first child of each is the muzzle, with the flash on it or
/// below. It follows the holder's hand, and all barrels point where he aims.
/// </summary>
public class Weapon : Component
{
    private const float ShakePower = 0.5f;

    private SceneObject? hand;
    private int index;

    public Character? Character { get; private set; }

    /// <summary>Its place beside the holder's hand.</summary>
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

    /// <summary>Points all barrels; which side they are on says <see cref="Flip"/>.</summary>
    public void Rotate(Vector2 direction)
    {
        foreach (SceneObject barrel in Object.Children)
            barrel.LocalRotation = MathF.Atan2(direction.Y, MathF.Abs(direction.X)) * (180 / MathF.PI);
    }

    /// <summary>0 changes nothing.</summary>
    public void Flip(float direction)
    {
        if (direction != 0)
            Object.FacesLeft = direction < 0;
    }

    public SceneObject GetShootPoint() => Barrel.Children[0];

    /// <summary>The next shot leaves from the next barrel.</summary>
    public void SetNextShootPoint() => index++;

    /// <summary>The flash at the muzzle.</summary>
    public virtual void Trigger()
    {
        if (Barrel.Find<Graphic>() is { IsVisible: true })
            GetShootPoint().FindBelow<Particles>()?.Play();
    }

    /// <summary>The kick of a shot.</summary>
    public void PlayTriggerImpact(float knockBackTime, float knockBack) => Run(Barrel.Shake(this, knockBackTime, ShakePower, knockBack));

    protected override void OnLateUpdate(float delta)
    {
        if (hand is { IsAlive: true })
            Object.LocalPosition = hand.DrawPosition + DefaultPosition;
    }
}
