using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The wind-up of a dash: it shows the lane and keeps the caster turned to its target. Without a target it stops the skill.</summary>
public sealed class ChargeFindDirectionTargetHorizontalTask : SkillTask
{
    /// <summary>The lane starts here and turns with it.</summary>
    public required SceneObject ChargeHolder { get; init; }

    public string ChargeTemplate { get; init; } = DashLane.Address;

    public ValueConfigSearch ChargeTime { get; init; } = new("[{0}]Dash_Warning");

    public ValueConfigSearch ChargeRayLength { get; init; } = new("[{0}]Dash_LaneLength");

    public override void Check(SkillCheck check) => check.Template(ChargeTemplate);

    protected override async Task Act()
    {
        Ref<DashLane> lane = ReturnAtStepEnd(ShowLane());
        float chargeTime = ChargeTime.For(Caster);

        for (float time = TimeKeeper.Step; time <= chargeTime; time += TimeKeeper.Step)
        {
            if (GetNearest() is not { } target)
            {
                Runner.StopTask();
                return;
            }

            if (target is ActorBase)
                Face(SideOf(target));
            lane.Value?.SecondsLeft = chargeTime - time;
            await NextStep();
        }
    }

    private DashLane ShowLane()
    {
        DashLane lane = GameObjectSpawner.Get<DashLane>(ChargeTemplate, EPool.Projectile);
        lane.Object.SetParent(ChargeHolder);
        (lane.Object.LocalPosition, lane.Object.LocalScale) = (Vector2.Zero, new Vector2(ChargeRayLength.For(Caster), 1));
        lane.Height = Caster.Get<BoxCollider>().Size.Y;
        lane.Object.SetActive(true);
        return lane;
    }
}
