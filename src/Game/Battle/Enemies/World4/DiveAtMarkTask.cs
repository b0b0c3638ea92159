using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Marks where the target is, winds up, and dives there. Only the mark hurts, and only if the caster reaches it.</summary>
public sealed class DiveAtMarkTask : SkillTask
{
    private const string WindUp = "attack/combo_1_1";
    private const string Strike = "attack/combo_1_3";
    private const float ArrivalDistance = 0.6f;

    /// <summary>Seconds beyond the time of a free flight, after which a dive that a wall has stopped is given up.</summary>
    private const float TimeoutMargin = 0.25f;

    private readonly ValueConfigSearch warning = new("[{0}]Warning");
    private readonly ValueConfigSearch velocity = new("[{0}]DiveVelocity");
    private readonly ValueConfigSearch radius = new("[{0}]StingRadius");

    public override void Check(SkillCheck check)
    {
        check.Animation(WindUp);
        check.Animation(Strike);
        check.Template(World4Shots.Sting);
    }

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        Vector2 place = target.GetMidPos();
        float flight = Vector2.Distance(Caster.GetMidPos(), place) / velocity.For(Caster);
        ReturnAtStepEnd(AreaMark.Show(AreaMark.Address, place, radius.For(Caster), warning.For(Caster) + flight));

        await Play(WindUp).UntilOver();
        Play(Strike, track: 1);
        if (await DiveTo(place, flight + TimeoutMargin))
            DamageExplode.SetOff(World4Shots.Sting, place, Caster, radius.For(Caster), Caster.GetStatValue(StatKey.Dmg));
    }

    private async Task<bool> DiveTo(Vector2 place, float atMost)
    {
        MoveHandler mover = Mover;
        AtStepEnd(mover.Stop);

        for (float time = 0; time < atMost && mover.MoveSpeed > 0; time += GameTime.Delta)
        {
            Vector2 offset = place - Caster.GetMidPos();
            if (offset.Length() <= ArrivalDistance)
                return true;

            mover.Move(offset, velocity.For(Caster) / mover.MoveSpeed);
            await NextStep();
        }

        return false;
    }
}
