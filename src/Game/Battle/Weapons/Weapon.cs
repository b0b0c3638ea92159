using System.Numerics;

namespace Game.Battle;

/// <summary>What is seen of a weapon.</summary>
public class Weapon : Component
{
    /// <summary>Its place beside the holder's hand.</summary>
    public virtual Vector2 DefaultPosition { get; set; }

    public virtual void SetActive(bool active) => Object.SetActive(active);

    /// <summary>Points it; which side it is on says <see cref="Flip"/>.</summary>
    public virtual void Rotate(Vector2 direction) =>
        Object.LocalRotation = MathF.Atan2(direction.Y, MathF.Abs(direction.X)) * (180 / MathF.PI);

    /// <summary>0 changes nothing.</summary>
    public virtual void Flip(float direction)
    {
        if (direction != 0)
            Object.FacesLeft = direction < 0;
    }
}
