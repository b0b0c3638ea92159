using Game.Core;

namespace Game.Battle;

/// <summary>A skill that is ready only while something overlaps a box on its caster.</summary>
public sealed class MultiTaskSkillConditionByHit(int id) : MultiTaskSkill(id)
{
    private readonly List<Collider> colliders = [];

    public required BoxCollider HitCheck { get; init; }

    public int LayerMask { get; init; } = Layers.HeroHitBox;

    public override bool CanCast => base.CanCast && OnCheck();

    public bool OnCheck() => HitCheck.IsEnabled && Physics.Overlap(HitCheck, colliders, LayerMask) > 0;
}
