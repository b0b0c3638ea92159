using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Magmathyst: lobs a row of bombs from left to right: the first to the left of the target, the second at it, all others to its right.
/// Each marks where it will come down. The bullet's velocity row is its factor of gravity.
/// </summary>
public sealed class Enemy10003Skill2Task : RangeShotTask
{
    /// <summary>The distance between two aim points.</summary>
    public ValueConfigSearch OffsetPositionX { get; init; } = new("[{0}]Bombs_Space");

    public ValueConfigSearch MarkRadius { get; init; } = new("[{0}]Bombs_MarkRadius");

    protected override async Task Shot(ShotPoint pos, ITarget target)
    {
        for (int i = 0; i < BulletCount; i++)
        {
            Vector2 muzzle = pos.On(Caster);
            Vector2 aim = target.GetMidPos() + Vector2.UnitX * ((i - 1) * OffsetPositionX.For(Caster));

            SpawnVFXMuzzle(muzzle);
            LobMark.Show(Bullet.Throw(Caster, muzzle, aim).Get<Body>(), Layers.Solid, MarkRadius.For(Caster));
            await WaitBetweenShots();
        }
    }
}
