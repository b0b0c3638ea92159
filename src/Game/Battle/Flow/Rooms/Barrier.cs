using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A masked column that closes a doorway and sinks into the ground when the room is clear.</summary>
public sealed class Barrier : RoomExit
{
    private const float SinkSeconds = 0.7f;

    private static readonly Vector2 Size = new(0.8f, 3.3f);

    protected override float OpenDelay => 0.25f;

    public static SceneObject Create(int world)
    {
        SceneObject column = new("Column")
        {
            Children =
            [
                Piece(RoomObject.SpriteIn(world, "room-objects/barrier"), 0, 0),
                Piece("room-objects/barrier.mask", 0, 0),
                Piece("room-objects/barrier.eyes", 0.04f, 1.56f),
            ],
        };

        BoxCollider body = new(Size.X, Size.Y) { Offset = new Vector2(0, Size.Y / 2) };
        Feedback trigger = new()
        {
            Steps =
            [
                new CallStep(() => body.IsOn = false),
                new FxAudioPlayer("World/Break", 0.7f),
                new CallStep(() => GameObjectSpawner.Get<EffectAbstract>("VFX_ImpactGround").Active(body.Position)),
                new TweenStep(() => column.MoveTo(new Vector2(0, -Size.Y), SinkSeconds).With(Ease.InQuad)),
                new RestStep(SinkSeconds),
                new ActivateStep(column, isActive: false),
            ],
        };

        return new SceneObject { Layer = LayerId.Barrier, Components = [body, trigger, new Barrier()], Children = [column] };
    }

    protected override void Open() => Get<Feedback>().Play();

    private static SceneObject Piece(string sprite, float x, float y) => new(sprite)
    {
        LocalPosition = new Vector2(x, y),
        Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Ground - 1 }],
    };
}
