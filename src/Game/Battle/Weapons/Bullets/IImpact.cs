namespace Game.Battle;

/// <summary>A part of a bullet that turns what it touches into hits.</summary>
public interface IImpact : ITriggerListener
{
    BulletBase Base { get; set; }

    /// <summary>A new flight begins.</summary>
    void SetUp(BulletBase bulletBase);

    /// <param name="target">Nobody: a wall, the ground.</param>
    void Impact(ITarget? target);

    /// <summary>It bursts without touching anything.</summary>
    void ForceImpact();
}
