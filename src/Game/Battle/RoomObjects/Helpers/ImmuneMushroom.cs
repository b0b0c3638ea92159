/*
 * Alternates between growing and ready. OnUpdate counts up to the configured growth time, scales
 * the picture and then sets IsReady. A touch reaches Trigger through OnTriggerStay, which restarts
 * the growth through Regrow and gives the hero the Immune status.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Makes the hero immune for a while when touched, then has to grow again.</summary>
public sealed class ImmuneMushroom(SpriteGraphic picture, Feedback readyFb, Feedback triggerFb) : Component, ITriggerListener
{
    private const string Asleep = "room-objects/mushroom.asleep";
    private const float FirstGrowthSeconds = 2;

    /// <summary>
    /// Maps growth progress to scale: with a growth time of 10, the picture reaches 0.8 after 9
    /// seconds and gains the rest in the last one.
    /// </summary>
    private static readonly Curve GrowCurve = new((0, 0.3f), (0.9f, 0.8f), (1, 1));

    private readonly ValueConfigSearch growTime = new("[Mushroom]GrowTime");
    private readonly ValueConfigSearch immuneTime = new("[Mushroom]ImmuneTime");
    private float time;

    public bool IsReady { get; private set; }

    public static SceneObject Create()
    {
        SpriteGraphic picture = RoomObject.Picture(Asleep);
        SceneObject main = RoomObject.Holding(picture);
        // The ready feedback punches this outer object while OnUpdate scales the picture's own
        // object, so neither overwrites the other's scale.
        SceneObject model = new("Model") { Children = [main] };
        Feedback ready = new() { Steps = [new FxAudioPlayer("Room/Sprout", 0.6f), new TweenStep(() => model.PunchScale(0.25f, 0.5f, swings: 4))] };
        Feedback trigger = new() { Steps = [RoomObject.Show("VFX_Mushroom_Spores", picture)] };

        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [new ImmuneMushroom(picture, ready, trigger), ready, trigger, RoomObject.Zone(0.8f, 1)],
            Children = [model],
        };
    }

    /// <summary>Also triggers for a hero who stands on the mushroom while it grows.</summary>
    public void OnTriggerStay(Collider other)
    {
        if (IsReady && other.Find<ActorBase>() is { } actor && actor == GameController.Instance?.GetMainActor())
            Trigger();
    }

    public void Trigger()
    {
        if (!IsReady)
            return;

        // Clears IsReady before anything else, so further contacts do nothing until it has grown
        // again, even if no status was added.
        Regrow(from: 0);
        triggerFb.Play();
        if (GameController.Instance?.GetMainActor() is { } hero && hero.StatusEngine.AddStatus(hero, EStatus.Immune, this) is { } status)
            status.SetDuration(immuneTime.FloatValue);
    }

    /// <summary>
    /// With a growth time of 10 the count starts at 8, so the first growth takes 2 seconds.
    /// </summary>
    protected override void OnEnabled() => Regrow(from: growTime.FloatValue - FirstGrowthSeconds);

    protected override void OnUpdate(float delta)
    {
        if (IsReady)
            return;

        time += delta;
        IsReady = time >= growTime.FloatValue;
        // With a growth time of 0 the count starts at -2, and delta then keeps the divisor from
        // being zero.
        picture.Object.LocalScale = new Vector2(IsReady ? 1 : GrowCurve.At(time / MathF.Max(growTime.FloatValue, delta)));
        if (!IsReady)
            return;

        picture.Sprite = Sprites.Get("room-objects/mushroom");
        readyFb.Play();
    }

    private void Regrow(float from) => (IsReady, time, picture.Sprite) = (false, from, Sprites.Get(Asleep));
}
