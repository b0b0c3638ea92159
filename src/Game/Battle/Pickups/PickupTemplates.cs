using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The templates of coins, orbs and boss chests.</summary>
public static class PickupTemplates
{
    private const float CoinSize = 0.46f;

    /// <summary>Starts slowly and arrives fast.</summary>
    private static readonly Curve Homing = Curve.Straight((0, 0), (0.15f, 0.12f), (0.35f, 0.5f), (0.55f, 1), (1, 1));

    public static void Register(Templates templates)
    {
        templates.Add(CollectableCoin.Address, Coin, isReused: true);
        templates.Add(HealthOrb.Address, () => Orb("pickups/health", ElementShades.Healing, new HealthOrb(), new BezierMoveHandler { MiddlePointOffset = 5 }), isReused: true);
        templates.Add(ItemOrb.Address, () => Orb("pickups/spark", ElementShades.Ally, new ItemOrb()), isReused: true);
        templates.Add(CoinOrb.Address, () => Orb("pickups/coin", ElementShades.Physical, new CoinOrb()), isReused: true);
        templates.Add(BossChest.Silver, () => Chest("SilverChest", EChest.Silver));
        templates.Add(BossChest.Golden, () => Chest("GoldChest", EChest.Golden));
    }

    private static SceneObject Coin() => new()
    {
        Layer = LayerId.Coin,
        Components =
        [
            new Body { GravityFactor = 2.4f, Bounce = 0.45f, Friction = 1.2f },
            new BoxCollider(CoinSize, CoinSize),
            new SpriteGraphic("pickups/coin") { DrawLayer = DrawLayers.Pickups, Order = 2 },
            new BezierMoveHandler { MiddlePointOffset = 4, MoveCurve = Homing },
            new CollectableCoin { StartForce = 9 },
        ],
    };

    private static SceneObject Orb(string sprite, Shades shades, params Component[] parts) => new()
    {
        Components =
        [
            new Trail { Sprite = Sprites.Get("effects/p.glow"), Tint = shades.Base, Width = 0.5f, Seconds = 0.25f, DrawLayer = DrawLayers.Shots },
            new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Shots },
            .. parts,
        ],
    };

    private static SceneObject Chest(string figureName, EChest type)
    {
        Figure figure = Figures.Create(figureName);
        figure.DrawLayer = DrawLayers.Pickups;
        figure.Play(0, "idle", loops: true);
        BossChest chest = new() { Type = type };

        Feedback open = new()
        {
            Steps =
            [
                new FxPlayAnimation(figure, "open"),
                new FxAudioPlayer("Show/ChestOpen"),
                new RestStep(0.7f),
                new CallStep(() => GameObjectSpawner.Get<EffectAbstract>("VFX_Coin").Active(chest.Position + new Vector2(0, 0.8f))),
                new RestStep(0.8f),
                new FxPlayAnimation(figure, "open_idle", loop: true),
                new CallStep(chest.ShowUI),
            ],
        };

        return new SceneObject { Components = [figure, new GroundShadow { Width = 1.7f, Order = -1 }, open, chest] };
    }
}
