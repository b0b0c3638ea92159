namespace Game.Battle;

/// <summary>A component of a bullet that turns its contacts into hits.</summary>
public interface IImpact : ITriggerListener
{
    BulletBase Base { get; set; }

    /// <summary>Called at the start of each flight.</summary>
    void SetUp(BulletBase bulletBase);

    /// <param name="target">Null for a wall.</param>
    void Impact(ITarget? target);

    /// <summary>Makes the bullet hit without a contact.</summary>
    void ForceImpact();
}
