using Game.Data;

namespace Game.Battle;

/// <summary>Gives every enemy a <see cref="TrackingTag"/> and knows whether a fight is on, also for enemies of later waves.</summary>
public sealed class OffScreenMarkers : Component
{
    public bool IsFighting { get; private set; }

    protected override void OnCreated()
    {
        // Boss rooms start without GameStart.
        Listen(EventKey.StageStart, () => IsFighting = true);
        Listen(EventKey.GameStart, (_, _) => IsFighting = true);
        Listen(EventKey.GameClear, _ => IsFighting = false);

        Listen(EventKey.ActorSpawn, (actor, _, _) =>
        {
            if (actor is EnemyBase && actor.Find<TrackingTag>() == null)
                actor.Object.Add(new TrackingTag(this, actor.Tagger.HasTag(ETag.Boss) ? TrackingTag.Boss : TrackingTag.Enemy));
        });
    }
}
