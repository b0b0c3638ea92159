using System.Numerics;

namespace Game.Battle;

/// <summary>What those who aim and hit see of anything that can be hit.</summary>
public interface ITarget
{
    SceneObject GetTransform();

    /// <summary>The middle of its body: what is aimed at.</summary>
    SceneObject GetMidTransform();

    Vector2 GetMidPos();

    Vector2 GetPosition();

    /// <summary>Delivers one hit and says whether it landed.</summary>
    bool GetHit(DamageSource damageSource, IDamageDealer? dealer);

    float GetHealthPoint();

    bool IsDead { get; }

    /// <summary>Who is no threat is aimed at last.</summary>
    bool IsThreat { get; }

    bool CanFocusOn { get; }

    void HighLight(bool active);

    ECharacterType GetCharacterType();
}

/// <summary>What delivered a hit: an actor, a bullet, a weapon, a status.</summary>
public interface IDamageDealer
{
    SceneObject GetTransform();

    /// <summary>Where the damage comes from.</summary>
    Vector2 GetDamagePosition();
}

/// <summary>What actors and the things that their skills spawn have in common.</summary>
public abstract class ObjectBase : Component;
