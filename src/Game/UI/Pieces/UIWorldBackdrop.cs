using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.UI;

/// <summary>
/// The opaque background of a full screen: the landscape of the player's highest world, which moves slowly and is
/// darker at the bottom. It blocks touches that miss the screen's widgets.
/// </summary>
public sealed class UIWorldBackdrop : Widget
{
    private static readonly Color Night = Color.Hex("14102A");

    private readonly (Sprite Picture, float Speed)[] layers;

    public UIWorldBackdrop()
        : this(Backdrop.WorldOf(DataManager.Save.Dungeon.CurrentDungeon))
    {
    }

    /// <summary>Shows a fixed world.</summary>
    public UIWorldBackdrop(int world)
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        layers = [(Sprites.Get($"world{world}-far"), 5), (Sprites.Get($"world{world}-mid"), 0), (Sprites.Get($"world{world}-near"), 0)];
        Add(new UITweenFadeMove());
    }

    /// <summary>Multiplied with the colours of the landscape.</summary>
    public Color Tint { get; init; } = Color.Hex("E4E4F2");

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        foreach ((Sprite picture, float speed) in layers)
        {
            Vector2 size = picture.BoxSize * (area.Size.Y / picture.BoxSize.Y);
            // Copies overlap by a pixel to avoid visible seams.
            for (float left = area.Left - (RealTime.Now * speed).Within(size.X); left < area.Right; left += size.X - 1)
                batch.Image(picture, Matrix3x2.Identity, new Bounds(new Vector2(left, area.Bottom), new Vector2(left + size.X, area.Top)), Tint);
        }

        float horizon = area.Bottom + area.Size.Y * 0.45f;
        float ground = area.Bottom + area.Size.Y * 0.17f;
        batch.Gradient(Matrix3x2.Identity, new Bounds(new Vector2(area.Left, ground), new Vector2(area.Right, horizon)), Night.WithAlpha(0), Night.WithAlpha(0.88f));
        batch.Gradient(Matrix3x2.Identity, new Bounds(area.Min, new Vector2(area.Right, ground)), Night.WithAlpha(0.88f), Night);
        batch.Vignette(Matrix3x2.Identity, area, Night.WithAlpha(0.55f));
    }
}
