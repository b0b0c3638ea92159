using System.Numerics;

namespace Engine;

/// <summary>A text in the world, such as a damage number, centred on its object.</summary>
public class TextGraphic : Graphic
{
    public TextGraphic() => Layout.Align = new Vector2(0.5f);

    public TextLayout Layout { get; } = new(TextStyle.Damage);

    public TextStyle Style
    {
        get => Layout.Style;
        set => Layout.Style = value;
    }

    /// <summary>Read every frame and shown without translation.</summary>
    public Func<Phrase>? Text { get; set; }

    public override Bounds Bounds
    {
        get
        {
            Refresh();
            float outline = Style.Size * Style.Outline * 2;
            Vector2 size = (Layout.Size + new Vector2(outline)) * Renderer.ART_UNIT;
            return BoundsOf(new Bounds(size * -Layout.Align, size * (Vector2.One - Layout.Align)));
        }
    }

    /// <summary>Shows a constant text.</summary>
    public void Set(Phrase text)
    {
        Text = null;
        Layout.Set(text);
    }

    public override void Draw(Batch batch)
    {
        Refresh();
        batch.Text(Layout, Object.DrawMatrix, default, Tint);
    }

    private void Refresh()
    {
        if (Text is { } text)
            Layout.Set(text());
    }
}
