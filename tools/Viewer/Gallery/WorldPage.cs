using System.Numerics;
using Engine;
using Game.Core;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>Figures and effects inside a screen, and screens in the world.</summary>
internal sealed class WorldPage : UIContentTab
{
    private readonly Widget stage;
    private string dropped = "Drag a gun out of the list";

    public WorldPage()
    {
        stage = new Plate(Kit.Well) { Grow = 1, IsClipping = true };
        stage.Add(Hero("NormalHero", -2, "RifleGun"));
        stage.Add(Hero("NinjaHero", 0.4f, "Kunai"));
        stage.Add(Hero("FrozenHero", 2.8f, "IcyGun"));

        Add(new Row
        {
            Anchor = Anchor.Fill,
            Spacing = 30,
            Align = Align.Stretch,
            Children =
            [
                new ScrollView { Width = 200, Content = new Column { Spacing = 12, Children = [.. new[] { "RifleGun", "RailGun", "FireGun", "IcyGun", "Boomerang", "Kunai" }.Select(Gun)] } },
                stage,
                new Column { Width = 360, Spacing = 30, Children = [new Label { Text = () => dropped, Style = TextStyle.Body, Wraps = true }, Flash()] },
            ],
        });
    }

    private static SceneObject Hero(string name, float x, string gun)
    {
        Figure figure = Figures.Create(name);
        figure.Wear(gun);
        figure.Play(0, "idle/normal", true);
        // Clicked like a thing in the world, its name stands over it.
        SceneObject hero = new(name) { LocalPosition = new Vector2(x, -2), LocalScale = new Vector2(1.2f), Components = [figure] };
        return hero;
    }

    private Plate Gun(string name) => new(Kit.Tile)
    {
        Size = new Vector2(160, 130),
        Children = [new Image($"guns/icon.{name}") { Size = new Vector2(96) }],
        Components =
        [
            new DragSource
            {
                Picture = () => new Image($"guns/icon.{name}") { Size = new Vector2(130) },
                Dropped = press => dropped = $"{name} at {press.WorldAt.X:0.0}, {press.WorldAt.Y:0.0}",
            },
        ],
    };

    private UIBaseButton Flash() => new()
    {
        Look = ButtonLook.Violet,
        Text = () => "Effect",
        Clicked = () => GameObjectSpawner.Get<EffectAbstract>("VFX_Portal").Active(stage),
    };
}
