using Game.Core;

namespace Game.Battle;

/// <summary>Hermitage: releases a figure of bullets from the caster's weapon, turned to where the caster looks.</summary>
public sealed class Enemy60SkillTask : SkillTaskShotPattern
{
    protected override void ReleaseBullet() =>
        Bullet.ReleasePattern(Caster, PatternTemplate, Weapons.GetCurrentAttackPoint().Position, GameUtility.GetAngle(Caster.GetLookDirection()));
}
