using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Marks the ground at the caster's feet for the blow of the next step.</summary>
/// <param name="seconds">Until the blow.</param>
public sealed class MarkGroundTask(ValueConfigSearch radius, float seconds) : InstantSkillTask
{
    /// <summary>The ground is looked for this far down, since the caster may still be falling.</summary>
    private const float DeepestDrop = 30;

    /// <summary>How far in front of the caster the middle of the mark lies.</summary>
    public float Ahead { get; init; }

    protected override void Apply()
    {
        Vector2 feet = Physics.Ray(Caster.GetMidPos(), -Vector2.UnitY * DeepestDrop, Layers.Solid)?.Point ?? Caster.Position;
        Vector2 middle = feet + Vector2.UnitX * (Ahead * Caster.GetFacingDirection());
        Ref<LandingMark> mark = LandingMark.Show(middle, radius.For(Caster), seconds).Ref();

        IfCutShort(() => mark.Value?.Object.SetActive(false));
    }
}
