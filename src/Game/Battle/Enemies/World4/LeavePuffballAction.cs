using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Leaves a puffball where an enemy dies. It marks its reach, swells and bursts.</summary>
public sealed class LeavePuffballAction : IStateEnterCallback
{
    private const float SwollenSize = 1.6f;

    private readonly ValueConfigSearch fuse = new("[{0}]BlastFuse");
    private readonly ValueConfigSearch radius = new("[{0}]BlastRadius");

    public void Action(ActorBase actor) =>
        BattleFlows.Current.Run(Burst(actor, actor.GetMidPos(), fuse.For(actor), radius.For(actor), actor.GetStatValue(StatKey.Dmg)));

    private static async Task Burst(ActorBase caster, Vector2 place, float seconds, float reach, float damage)
    {
        Ref<AreaMark> mark = AreaMark.Show(AreaMark.Address, place, reach, seconds).Ref();
        Ref<SpriteGraphic> ball = SkillBullet.Place<SpriteGraphic>(World4Shots.Puffball, place).Ref();
        ball.Value!.Object.SetActive(true);
        try
        {
            while (mark.Value is { SecondsLeft: > 0 and float left })
            {
                ball.Value?.Object.LocalScale = new Vector2(float.Lerp(SwollenSize, 1, left / seconds));
                await BattleFlows.Current.NextStep();
            }

            // The end of a room takes the mark away, and no blast may come without one.
            if (mark.Value != null)
                DamageExplode.SetOff(World4Shots.SporeBlast, place, caster, reach, damage);
        }
        finally
        {
            mark.Value?.Object.SetActive(false);
            ball.Value?.Object.SetActive(false);
        }
    }
}
