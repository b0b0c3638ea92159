using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Summons flyers above the caster at the event of its attack animation. While none is missing, the animation is left out too.</summary>
public sealed class HatchBroodTask : ActorSummonLimitAmountTask
{
    private const string Animation = "attack/combo_1";
    private const float HatchHeight = 1.5f;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Animation(Animation, StepAnimation.ATTACK_TRACKING);
    }

    protected override async Task Act()
    {
        if (FreePlaces > 0 && await Play(Animation).UntilEvent())
            await base.Act();
    }

    protected override IReadOnlyList<Vector2> PreparePosition()
    {
        // Under a low ceiling the brood must not hatch inside it.
        Vector2 middle = Caster.GetMidPos();
        bool hasRoom = Physics.Ray(middle, Vector2.UnitY * HatchHeight * 2, Layers.Ground) == null;
        return DrawPoints(hasRoom ? middle + Vector2.UnitY * HatchHeight : middle, IgnoreMask);
    }
}
