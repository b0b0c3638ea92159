/*
 * Builds three figures as scene objects inside a clipped plate, next to a button that plays a
 * portal effect in the same plate. Hero dresses each figure, starts its looping idle clip and
 * wraps it in an object at its place. The plate is kept in a field because the button's handler
 * needs it at each click, long after the constructor is done.
 */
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
                stage,
                new Column { Width = 360, Children = [Flash()] },
            ],
        });
    }

    private static SceneObject Hero(string name, float x, string gun)
    {
        Figure figure = Figures.Create(name);
        figure.Wear(gun);
        figure.Play(0, "idle/normal", true);
        return new SceneObject(name) { LocalPosition = new Vector2(x, -2), LocalScale = new Vector2(1.2f), Components = [figure] };
    }

    private UIBaseButton Flash() => new()
    {
        Look = ButtonLook.Violet,
        Text = () => "Effect",
        Clicked = () => GameObjectSpawner.Get<EffectAbstract>("VFX_Portal").Active(stage),
    };
}
