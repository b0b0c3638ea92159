using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Launches the actors that step on it and restores their air jumps.</summary>
public sealed class JumpPad(Feedback activeFb) : Component, ITriggerListener
{
    /// <summary>The configuration row of the upward impulse.</summary>
    public const string ForceKey = "[JumpPad]Force";

    private const float StretchSeconds = 0.25f;

    private readonly ValueConfigSearch force = new(ForceKey);

    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    public static SceneObject Create(int world)
    {
        SpriteGraphic picture = RoomObject.Picture(RoomObject.SpriteIn(world, "room-objects/jump"));
        Sprite? resting = picture.Sprite;
        Feedback active = new()
        {
            Steps =
            [
                new FxAudioPlayer("World/Spring"),
                RoomObject.Show("VFX_DoubleJump", picture, 0.5f),
                new CallStep(() => picture.Sprite = Sprites.Get(RoomObject.SpriteIn(world, "room-objects/jump.up"))),
                new RestStep(StretchSeconds),
                new CallStep(() => picture.Sprite = resting),
                new TweenStep(() => picture.Object.PunchScale(0.15f, StretchSeconds)),
            ],
        };

        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [new JumpPad(active), active, RoomObject.Zone(0.9f, 0.45f)],
            Children = [RoomObject.Holding(picture)],
        };
    }

    public void OnTriggerBegin(Collider other) => Launch(other);

    /// <summary>A force is ignored shortly after another one, such as a knock-back onto the pad, so the pad tries again.</summary>
    public void OnTriggerStay(Collider other)
    {
        if (other.Body is { IsGrounded: true })
            Launch(other);
    }

    private void Launch(Collider other)
    {
        // Only the body's collider counts, because a second launch for the hit box would cancel the first.
        if (other.Find<ActorBase>() is not { IsDead: false, MoveHandler: { } mover } actor || (TargetType & actor.GetCharacterType()) == 0)
            return;

        mover.Body.Velocity = mover.Body.Velocity with { Y = 0 };
        mover.ResetJump();
        mover.AddForce(new Vector2(0, force.FloatValue));
        if (mover.Body.Velocity.Y > 0)
            activeFb.Play();
    }
}
