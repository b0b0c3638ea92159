using Engine;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Fires the caster's fountain, and with each one lobs a heavy rivet onto a mark at the target's feet, so that no place is safe for long.</summary>
public sealed class SpoutTask : FireWeaponTask
{
    private const float Elevation = 62;

    /// <summary>Its template has a body, and its velocity row is the factor of gravity.</summary>
    public required SkillBullet HeavyRivet { get; init; }

    public ValueConfigSearch MarkRadius { get; init; } = new("[{0}]Heavy_Radius");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(HeavyRivet.BulletTemplate);
    }

    protected override void OnAttack()
    {
        base.OnAttack();
        if (GetNearest() is { } target)
            LobMark.Show(HeavyRivet.Throw(Caster, Pos.On(Caster), target.GetPosition(), Elevation).Get<Body>(), Layers.Solid, MarkRadius.For(Caster));
    }
}
