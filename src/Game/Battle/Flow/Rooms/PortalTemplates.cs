using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The two exit portals. The one that grants a card shows a fan of cards above its arch.</summary>
public static class PortalTemplates
{
    public const string Normal = "NormalPortal";
    public const string Buff = "BuffPortal";

    private const float Size = 1.2f;

    private static readonly Vector2 Middle = new(0, 1.35f);
    private static readonly Vector2 Doorway = new(1.1f, 2.2f);
    private static readonly Vector2 SignPlace = new(0, 2.75f);

    public static void Register(Templates templates)
    {
        templates.Add(Normal, static () => Create(isBuffPortal: false));
        templates.Add(Buff, static () => Create(isBuffPortal: true));
    }

    private static SceneObject Create(bool isBuffPortal)
    {
        Figure gate = Figures.Create("Portal");
        gate.DrawLayer = DrawLayers.Pickups - 1;
        gate.Play(0, "idle", loops: true);
        SceneObject model = new("Model") { LocalScale = new Vector2(Size), Components = [gate] };
        SceneObject sign = isBuffPortal ? CardFan() : new SceneObject("Sign");
        sign.SetActive(false);
        SoundSource hum = new() { Clip = Sounds.Find("World/PortalHum"), IsLooping = true, PlaysAtOnce = false, Volume = 0.15f };

        Feedback active = new()
        {
            Steps =
            [
                new FxPlayAnimation(gate, "open"),
                new CallStep(() => gate.Queue(0, "open_idle", loops: true)),
                new RestStep(0.5f),
                new CallStep(() => Show("VFX_Portal", model)),
                new CallStep(hum.Play),
                new ActivateStep(sign),
                new CallStep(() => sign.ScaleTo(1, 0.4f).From(0).With(Ease.OutBack)),
                new CallStep(() => sign.MoveTo(SignPlace + new Vector2(0, 0.18f), 0.9f).With(Ease.InOutSine).Repeat(LoopKind.Yoyo)),
            ],
        };
        Feedback trigger = new() { Steps = [new CallStep(hum.Stop), new FxAudioPlayer("World/Portal"), new TweenStep(() => model.PunchScale(0.08f, 0.4f, swings: 4))] };
        Feedback teleport = new()
        {
            Steps =
            [
                new FxMessengerEvent(EventKey.PlayerTeleported),
                new CallStep(() => Show("VFX_ChangeWeapon", model)),
                new FxManipulateShaderProperty(gate, Color.White, 0.3f, Curve.Straight((0, 0.9f), (1, 0))),
            ],
        };

        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components =
            [
                new BoxCollider(Doorway.X, Doorway.Y) { Offset = new Vector2(0, Doorway.Y / 2), IsTrigger = true },
                active,
                trigger,
                teleport,
                hum,
                new Portal { BuffPortal = isBuffPortal, ActiveFb = active, TriggerFb = trigger, TeleportFb = teleport },
            ],
            Children = [model, sign],
        };
    }

    private static SceneObject CardFan() => new("Sign")
    {
        LocalPosition = SignPlace,
        Components = [new SpriteGraphic("portal-signs/cards") { DrawLayer = DrawLayers.Pickups }],
    };

    private static void Show(string effect, SceneObject model) => GameObjectSpawner.Get<EffectAbstract>(effect).Active(model.Position + Middle);
}
