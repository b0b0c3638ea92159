using System.Numerics;

namespace Game.Battle;

/// <summary>Makes an object a target that stops the hero's shots, takes no damage and is never aimed at.</summary>
public sealed class Blocker : Component, ITarget
{
    public bool IsDead => false;

    public bool IsThreat => false;

    public bool CanFocusOn => false;

    public SceneObject GetTransform() => Object;

    public SceneObject GetMidTransform() => Object;

    public Vector2 GetMidPos() => Position;

    public Vector2 GetPosition() => Position;

    public bool GetHit(DamageSource damageSource, IDamageDealer? dealer) => false;

    public float GetHealthPoint() => 0;

    public void HighLight(bool active)
    {
    }

    public ECharacterType GetCharacterType() => ECharacterType.Object;
}
