using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Anvilbrow: throws a big stone at the target and pairs of small ones beside it. Each pair lies one angle further round than the last.</summary>
public sealed class Enemy7001Skill2Task : AnimatedAttackTask
{
    public required SkillBullet BigStone { get; init; }

    public required SkillBullet SmallStone { get; init; }

    public ShotPoint Pos { get; init; }

    public ValueConfigSearch SmallStoneNumberEachSide { get; init; } = new("[{0}]Hurl_ChipPairs");

    /// <summary>Degrees from the middle of a pair to each of its stones, and from one pair to the next.</summary>
    public ValueConfigSearch SmallStoneAngleOffset { get; init; } = new("[{0}]Hurl_ChipAngle");

    protected override Task Act() => MainActor == null ? Task.CompletedTask : base.Act();

    protected override void OnAttack()
    {
        Vector2 position = Pos.On(Caster);
        SpawnVFXMuzzle(position);
        if ((GetNearest() ?? MainActor) is not { } target)
            return;

        float aim = GameUtility.GetAngle(position, target.GetMidPos());
        BigStone.Release(Caster, position, aim);
        ReleaseSmallBullet(position, aim);
    }

    private void ReleaseSmallBullet(Vector2 position, float aim)
    {
        float offset = SmallStoneAngleOffset.For(Caster);

        for (int pair = 0; pair < SmallStoneNumberEachSide.IntFor(Caster); pair++, aim += offset)
        {
            SmallStone.Release(Caster, position, aim + offset);
            SmallStone.Release(Caster, position, aim - offset);
        }
    }
}
