using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Something that is let go and falls under its own weight onto a mark.</summary>
/// <param name="Template">It has a body.</param>
/// <param name="KeyPrefix">"Rock_" reads "[{0}]Rock_BulletSize", "[{0}]Rock_BulletDmg" and "[{0}]Rock_BulletGravity".</param>
public sealed record FallingShot(string Template, string KeyPrefix = "")
{
    /// <summary>The mark is wider than the shot, since the hero's body is wider than its feet.</summary>
    private const float MarkMargin = 0.25f;

    private readonly ValueConfigSearch size = new($"[{{0}}]{KeyPrefix}BulletSize");
    private readonly ValueConfigSearch dmg = new($"[{{0}}]{KeyPrefix}BulletDmg");
    private readonly ValueConfigSearch gravity = new($"[{{0}}]{KeyPrefix}BulletGravity");

    public void Check(SkillCheck check)
    {
        check.Template(Template);
        foreach (ValueConfigSearch value in new[] { size, dmg, gravity })
            check.Require(!check.Bound(value).IsMissing && value.FloatValue > 0, $"needs a number above 0 in \"{value.ConfigKey}\"");
    }

    /// <summary>
    /// It has no speed of its own, so there is no <c>PreFire</c>. A place at a wall is moved away from it, or the shot would burst there,
    /// above a hero who can stand closer.
    /// </summary>
    public void Drop(ActorBase caster, Vector2 position)
    {
        BulletSimpleDamageObject shot = SkillBullet.Place<BulletSimpleDamageObject>(Template, position);
        Body body = shot.Get<Body>();

        float markRadius = shot.Get<CircleCollider>().Radius * size.For(caster) + MarkMargin;
        shot.Object.Teleport(MarkLandingTask.AwayFromWalls(position, 2 * markRadius));
        shot.SetSize(size.For(caster));
        shot.SetCaster(caster);
        shot.SetMaxHit(1);
        shot.DmgStat = SkillBullet.DamageOf(caster, dmg.For(caster));
        shot.Movement.SetDirection(-Vector2.UnitY);
        (body.GravityFactor, body.Velocity) = (gravity.For(caster), Vector2.Zero);
        shot.Play();
        LobMark.Show(body, Layers.Solid, markRadius);
    }
}
