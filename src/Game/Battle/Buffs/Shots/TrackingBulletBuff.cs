using Game.Data;

namespace Game.Battle;

/// <summary>Lets bullets home in on their target.</summary>
public sealed class TrackingBulletBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Rate];

    protected override void OnEnabled() => Listen(EventKey.PreFire, (shooter, bullet, shot) =>
    {
        if (bullet != null && IsOwner(shooter))
            shot.Tracking?.Value = GetValue(StatKey.Rate) * Stacks;
    });
}
