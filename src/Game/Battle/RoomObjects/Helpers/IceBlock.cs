using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Starts slow motion for a while when the hero touches it.</summary>
public sealed class IceBlock(SpriteGraphic baseSR, Feedback idleFb, Feedback activeFb, Feedback deactivateFb) : Component
{
    private const string Fresh = "room-objects/ice";

    private static readonly Curve MoveCurve = new((0, 0), (0.2f, 1));

    private readonly ValueConfigSearch slowRate = new("[IceBlock]SlowRate");
    private readonly ValueConfigSearch timeSlow = new("[IceBlock]TimeSlow");
    private float secondsLeft;

    public bool IsActive { get; private set; }

    public static SceneObject Create()
    {
        SpriteGraphic baseSR = RoomObject.Picture(Fresh);
        SceneObject model = RoomObject.Holding(baseSR);
        Feedback idle = RoomObject.Pulse(model);
        Feedback active = new() { Steps = [RoomObject.Show("VFX_Ice_Broken", baseSR, 0.5f), new FxAudioPlayer("Room/SlowTime")] };
        Feedback deactivate = new() { Steps = [new TweenStep(() => model.PunchScale(-0.2f, 0.3f))] };
        IceBlock block = new(baseSR, idle, active, deactivate);

        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [idle, active, deactivate, block, RoomObject.Zone(0.9f, 1), RoomObject.OnTouch(block.Trigger)],
            Children = [model],
        };
    }

    public void Trigger()
    {
        if (IsActive)
            return;

        IsActive = true;
        secondsLeft = timeSlow.FloatValue;
        SlowMotion.RampTo(slowRate.FloatValue, MoveCurve);
        Messenger.Broadcast(EventKey.FreezeTime, true);
        activeFb.Play();
        idleFb.Stop();
    }

    public void Release()
    {
        RestoreTime();
        baseSR.Sprite = Sprites.Get("room-objects/ice.used");
        deactivateFb.Play();
    }

    protected override void OnEnabled()
    {
        baseSR.Sprite = Sprites.Get(Fresh);
        idleFb.Play();
        Listen(EventKey.StageFinish, _ => Release());
    }

    /// <summary>Counts in fixed steps: they ignore slow motion, but stop in a pause.</summary>
    protected override void OnFixedUpdate(float step)
    {
        if (IsActive && (secondsLeft -= step) <= 0)
            Release();
    }

    /// <summary>Ends the slow motion if the room is removed meanwhile.</summary>
    protected override void OnDisabled()
    {
        if (IsActive)
            RestoreTime();
    }

    private void RestoreTime()
    {
        IsActive = false;
        SlowMotion.RampTo(1, MoveCurve);
        Messenger.Broadcast(EventKey.FreezeTime, false);
    }
}
