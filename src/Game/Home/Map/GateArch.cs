using System.Numerics;

namespace Game.Home;

/// <summary>The arch of a gate, with its turning light. It stands on the widget's lower edge.</summary>
internal sealed class GateArch : Widget
{
    private const float ArchSize = 1.75f;

    /// <summary>The height of the light's centre.</summary>
    private const float Middle = 1.16f;

    private const float DegreesASecond = 22;

    private readonly SceneObject? swirl;
    private readonly SceneObject? glow;

    /// <param name="isBarred">Roots and a sleeping mask close the gate.</param>
    public GateArch(bool isBarred)
    {
        Anchor = Anchor.Bottom;
        Size = new Vector2(440, 420);
        Pivot = new Vector2(0.5f, 0);
        Sprite frame = Sprites.Get("pickups/portal.frame");

        if (isBarred)
        {
            Sprite barred = Sprites.Get("room-objects/portal");
            Add(Part(barred, 0, ArchSize * frame.Size.Y / barred.Size.Y));
            return;
        }

        glow = Part(Sprites.Get("pickups/portal.glow"), Middle);
        swirl = Part(Sprites.Get("pickups/portal.swirl"), Middle);
        Add(new SceneObject("Arch") { LocalScale = new Vector2(ArchSize), Children = [glow, Part(Sprites.Get("pickups/portal.field"), 0), swirl, Part(frame, 0)] });
    }

    /// <summary>Lets the light shine and turn, or puts it out.</summary>
    public void SetLit(bool isLit)
    {
        swirl?.SetActive(isLit);
        glow?.SetActive(isLit);
    }

    protected override void OnUpdate(float delta)
    {
        float time = RealTime.Now.Within(3600);
        swirl?.LocalRotation = -time * DegreesASecond % 360;
        swirl?.LocalScale = new Vector2(1 + 0.05f * MathF.Sin(time * 2.1f));
        glow?.LocalScale = new Vector2(1 + 0.04f * MathF.Sin(time * 1.3f));
    }

    private static SceneObject Part(Sprite sprite, float height, float size = 1) => new(sprite.Name)
    {
        LocalPosition = new Vector2(0, height),
        LocalScale = new Vector2(size),
        Components = [new SpriteGraphic { Sprite = sprite }],
    };
}
