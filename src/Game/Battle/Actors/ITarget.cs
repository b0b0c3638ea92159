using System.Numerics;

namespace Game.Battle;

/// <summary>Anything that can be targeted and hit.</summary>
public interface ITarget
{
    SceneObject GetTransform();

    /// <summary>The middle of the body, which attackers aim at.</summary>
    SceneObject GetMidTransform();

    Vector2 GetMidPos();

    Vector2 GetPosition();

    /// <summary>Delivers one hit and says whether it landed.</summary>
    bool GetHit(DamageSource damageSource, IDamageDealer? dealer);

    float GetHealthPoint();

    bool IsDead { get; }

    /// <summary>Targets that are no threat come last in target searches.</summary>
    bool IsThreat { get; }

    bool CanFocusOn { get; }

    void HighLight(bool active);

    ECharacterType GetCharacterType();
}

/// <summary>An object that delivers hits: an actor, a bullet, a weapon, a status.</summary>
public interface IDamageDealer
{
    SceneObject GetTransform();

    /// <summary>Where the damage comes from.</summary>
    Vector2 GetDamagePosition();
}

/// <summary>What actors and the things that their skills spawn have in common.</summary>
public abstract class ObjectBase : Component;
