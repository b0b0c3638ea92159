using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Slagcoil: summons one enemy near the target through a portal on a timer, whatever skill is running. The tag Stun pauses the timer.</summary>
public sealed class Summon7002Behaviour : CharacterBehaviour, ISummoner, INeedsRoom
{
    private float time;

    /// <summary>Seconds between two summons.</summary>
    public required ValueConfigSearch Cooldown { get; init; }

    public required string EnemyId { get; init; }

    public int Ground { get; init; } = Layers.Solid;

    public string SummonedId => EnemyId;

    public string? FindMissing(MapLayout map, SceneObject enemy) => GroundNearTarget.FindMissing(map);

    public override void OnActive(ActorBase actor) => (Active, time) = (true, 0);

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor.IsDead || actor.Tagger.HasTag(ETag.Stun))
            return;

        time += GameTime.Delta;
        if (time <= Cooldown.FloatValue)
            return;

        time = 0;
        Summon(actor);
    }

    public void Summon(ActorBase actor)
    {
        if (GroundNearTarget.Find(actor, Ground) is { } point)
            BattleFlows.Current.Run(new Offspring(actor, EnemyId).Spawn(point, usePortal: true));
    }
}
