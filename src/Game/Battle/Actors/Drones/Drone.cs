using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The hero's companion. It hovers behind the hero, fires by itself, and has one skill on a button. Nothing can hit it.</summary>
public sealed class Drone : Character
{
    public const int ButtonSkill = 0;

    /// <summary>Not 1: cards would take it for the skill on the button.</summary>
    public const int FireSkill = 2;

    public required EDrone DroneType { get; init; }

    /// <summary>The hero who has this drone equipped.</summary>
    public ActorBase? Wearer { get; set; }

    public override ECharacterType GetCharacterType() => ECharacterType.Drone;

    public override bool GetHit(DamageSource damageSource, IDamageDealer? dealer) => false;

    /// <summary>It aims at its own target, whichever way the hero faces.</summary>
    public override Vector2 GetLookDirection() => FindClosestTarget() is { } target
        ? (target.GetMidPos() - WeaponHandler!.GetCurrentAttackPoint().Position).Unit()
        : base.GetLookDirection();

    public override void Dead()
    {
    }

    public override void OnVisible(bool isVisible)
    {
    }

    protected override void SetUp()
    {
        base.SetUp();
        Tagger.AddTag(ETag.Drone);
        if (SkillEngine.GetSkill(ButtonSkill) is { } skill)
            skill.SetCoolDown(skill.GetCoolDown());
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (IsActivated && FindClosestTarget() != null && SkillEngine.GetSkill(FireSkill) is { CanCast: true })
            SkillEngine.CastSkill(FireSkill);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        AttackHandler?.Stop();
    }
}
