using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.UI;

/// <summary>A hero preview on a round stone, lit in the colour of the hero's element. The widget encloses both.</summary>
public sealed class UIHeroPedestal : Widget
{
    /// <summary>The figure height for which the drawing's measures are given. Other heights scale them.</summary>
    private const float DrawnForHeight = 440;

    private const float FootAboveBase = 150;

    private readonly Particles motes = HeroEffects.Motes();
    private readonly SceneObject motesPlace;
    private readonly Image beam;
    private readonly float scale;

    public UIHeroPedestal(UIPlayerActor actor)
    {
        Actor = actor;
        scale = actor.FigureHeight / DrawnForHeight;
        TouchMode = TouchMode.Transparent;
        Size = new Vector2(500, FootAboveBase + DrawnForHeight) * scale;

        Part(new Image("heroes/halo") { TintOf = () => Light.Base.WithAlpha(0.55f), IsGlow = true }, new Vector2(900, 900), -110);
        Part(new Image("heroes/pedestal"), new Vector2(500, 210), 0);
        Part(new Image("heroes/pedestal.runes") { TintOf = () => Light.Base.Mixed(Light.Light, 0.35f) }, new Vector2(500, 210), 0);
        beam = Part(new Image("heroes/beam") { TintOf = () => Light.Base, IsGlow = true }, new Vector2(480, 620), 130);
        Part(new Image("heroes/shadow"), new Vector2(240, 36), FootAboveBase - 16);
        motesPlace = Add(new SceneObject("Motes") { LocalScale = new Vector2(scale), Components = [motes] });

        actor.Anchor = Anchor.Bottom;
        actor.At = new Vector2(0, FootAboveBase * scale);
        Add(actor);
    }

    public UIPlayerActor Actor { get; }

    private Shades Light => Actor.Hero.GetShades();

    protected override void OnRefresh()
    {
        motes.Shades = Light;
        motesPlace.LocalPosition = new Vector2(DrawnArea.Centre.X, DrawnArea.Min.Y + FootAboveBase * scale) / PixelsPerUnit;
        beam.Alpha = 0.8f + 0.2f * (float)Math.Sin(RealTime.Now * 1.7);
    }

    private Image Part(Image image, Vector2 size, float aboveBase)
    {
        image.Anchor = Anchor.Bottom;
        image.Size = size * scale;
        image.At = new Vector2(0, aboveBase * scale);
        return Add(image);
    }
}
