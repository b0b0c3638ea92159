/*
 * Makes a bullet a target with its own hit counter: OnEnabled fills the counter and clears IsDead,
 * and GetHit counts down until IsDead turns true.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>A bullet that can be shot down. Every hit takes one point, whatever its damage.</summary>
public sealed class EnemyProjectile : BulletBase, ITarget
{
    private int hit;

    public int MaxHit { get; init; } = 2;

    public bool IsDead { get; private set; }

    public bool IsThreat => true;

    public bool CanFocusOn => true;

    public SceneObject GetMidTransform() => Object;

    public Vector2 GetMidPos() => Position;

    public Vector2 GetPosition() => Position;

    public float GetHealthPoint() => hit;

    public ECharacterType GetCharacterType() => ECharacterType.Object;

    public void HighLight(bool active)
    {
    }

    public bool GetHit(DamageSource damageSource, IDamageDealer? dealer)
    {
        if (IsDead)
            return false;

        // With MaxHit 2, the first hit leaves 1 and the second leaves 0 and sets IsDead; later
        // hits return false above.
        IsDead = --hit <= 0;
        return true;
    }

    protected override void OnEnabled() => (hit, IsDead) = (MaxHit, false);
}
