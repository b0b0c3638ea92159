using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A cell of web that slows the hero and brakes a fall. It gives the jumps back, so the hero can always get out.</summary>
public sealed class SpiderTileNet(SceneObject picture) : TileInstanceBase, ITriggerListener
{
    private readonly ValueConfigSearch drag = new("[SpiderNet]Drag");
    private readonly ValueConfigSearch speedMultiplier = new("[SpiderNet]SpeedMultiplier");
    private readonly ValueConfigSearch delay = new("[SpiderNet]Delay");

    private static SpiderSlowMark Mark => Host.Current.GetOrAdd<SpiderSlowMark>();

    public static SceneObject Create(int world)
    {
        SceneObject picture = RoomObject.Holding(RoomObject.Picture(RoomObject.SpriteIn(world, "gear-looks/web")));
        picture.LocalPosition = new Vector2(0, 0.5f);
        return new SceneObject { Layer = LayerId.Zone, Components = [new SpiderTileNet(picture), RoomObject.Zone(1, 1)], Children = [picture] };
    }

    public void OnTriggerBegin(Collider other)
    {
        if (HeroOf(other) is not { MoveHandler: { } mover } hero)
            return;

        // A hero who has just jumped out of a net passes the next ones.
        if (Clock.Now - Mark.LastTrigger < delay.FloatValue && Clock.Now - mover.LastJump < delay.FloatValue)
            return;

        Mark.Hold(this, hero, drag.FloatValue, speedMultiplier.FloatValue);
        picture.PunchScale(0.15f, 0.4f, swings: 3);
    }

    public void OnTriggerEnd(Collider other)
    {
        if (HeroOf(other) != null)
            Mark.LetGo(this);
    }

    protected override void OnDisabled()
    {
        Mark.LetGo(this);
        base.OnDisabled();
    }

    /// <summary>Only the body counts; the hit box enters and leaves at other moments.</summary>
    private static PlayerController? HeroOf(Collider other) => other.Object.Find<PlayerController>();
}
