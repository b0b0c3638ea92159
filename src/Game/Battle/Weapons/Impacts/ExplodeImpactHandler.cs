using Game.Data;

namespace Game.Battle;

/// <summary>Sets off an explosion at every contact of its bullet. The bullet itself flies on.</summary>
public class ExplodeImpactHandler : ImpactHandler
{
    /// <summary>The address of a template with a <see cref="DamageExplode"/>.</summary>
    public required string DamageExplodeTemplate { get; init; }

    /// <summary>The factor of the caster's damage.</summary>
    public float ExplodeDmgMul { get; set; } = 1;

    /// <summary>The radius of the explosion.</summary>
    public float ExplodeSize { get; set; } = 1;

    public override void Impact(ITarget? target)
    {
        if (Base.Caster is { } caster)
            DamageExplode.SetOff(DamageExplodeTemplate, Position, caster, ExplodeSize, caster.GetStatValue(StatKey.Dmg) * ExplodeDmgMul);
    }
}
