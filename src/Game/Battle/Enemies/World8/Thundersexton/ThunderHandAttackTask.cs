using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Both hands fire a burst at random angles, each within its own band. The bands are measured from the world's left and
/// ignore the caster's facing: 30 to -30 fires to the left, 210 to 150 to the right.
/// </summary>
public sealed class ThunderHandAttackTask : RangeShotTask
{
    private const float HalfTurn = 180;

    /// <summary>The hand that is on the left while the caster faces right. A mirrored figure swaps the two.</summary>
    public required ShotPoint LeftHand { get; init; }

    public required ShotPoint RightHand { get; init; }

    public ValueConfigSearch LeftHandUpperAngle { get; init; } = new("[{0}]Hands_LeftUpperAngle");

    public ValueConfigSearch LeftHandLowerAngle { get; init; } = new("[{0}]Hands_LeftLowerAngle");

    public ValueConfigSearch RightHandUpperAngle { get; init; } = new("[{0}]Hands_RightUpperAngle");

    public ValueConfigSearch RightHandLowerAngle { get; init; } = new("[{0}]Hands_RightLowerAngle");

    protected override void OnAttack()
    {
        OnAttackTracking(LeftHand);
        OnAttackTracking(RightHand);
    }

    protected override async Task Shot(ShotPoint pos, ITarget target)
    {
        bool isLeft = pos == (Caster.GetFacingDirection() > 0 ? LeftHand : RightHand);
        float upper = (isLeft ? LeftHandUpperAngle : RightHandUpperAngle).For(Caster);
        float lower = (isLeft ? LeftHandLowerAngle : RightHandLowerAngle).For(Caster);

        for (int i = 0; i < BulletCount; i++)
        {
            ReleaseBullet(pos, GameUtility.GetRandomAngle(upper + HalfTurn, lower + HalfTurn));
            await WaitBetweenShots();
        }
    }
}
