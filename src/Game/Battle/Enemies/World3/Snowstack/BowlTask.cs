using System.Numerics;

namespace Game.Battle;

/// <summary>At each attack event, turns to the target and sends a bullet along the ground.</summary>
public sealed class BowlTask : AnimatedAttackTask
{
    private static readonly Vector2 Hand = new(0.9f, 0.8f);

    public required SkillBullet Bullet { get; init; }

    protected override void OnAttack()
    {
        if (GetNearest() is not { } target)
            return;

        float side = SideOf(target);
        Vector2 start = Caster.Position + Hand with { X = Hand.X * side };
        Face(side);
        SpawnVFXMuzzle(start);

        // Unlike an angle, a direction also mirrors the bullet, so that its picture rolls the right way round.
        BulletSimpleDamageObject ball = Bullet.Spawn(Caster, start, angle: null);
        ball.Movement.SetDirection(new Vector2(side, 0));
        ball.Play();
    }
}
