/*
 * Shows samples of text at fixed places on a coloured ground, so that styles and awkward texts can
 * be compared at a glance. Build sets three rows of short samples at heights 4.5, 3.3 and 2.1,
 * then a wrapped and a shrunk text at height 0 and a row of growing sizes at -4. Each sample goes
 * through Add, which hands the graphic back so that Build can still change its tint and layout
 * once it is in the scene.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>All text styles, with what is hard about texts.</summary>
internal sealed class TextPage : Page
{
    public override string Address => "Text";
    public override string Shows => "all text styles, colours, wrapping, missing letters";

    public override void Build(SceneObject root, string address)
    {
        AddGround(root, Color.Hex("6FB5A4"));
        Add(root, TextStyle.Huge, "PLAY", -7.5f, 4.5f);
        Add(root, TextStyle.Title, "1. Mosslight Ruins", -2, 4.5f);
        Add(root, TextStyle.Button, "Loadout 26 / 30", 3.5f, 4.5f);
        Add(root, TextStyle.Label, "Quests, Guild, Tower", 7.5f, 4.5f);
        Add(root, TextStyle.Number, "620 / 1,000", -7.5f, 3.3f);
        Add(root, TextStyle.Small, "23:10:05  1d 04h", -4.5f, 3.3f);
        Add(root, TextStyle.Damage, "128", -2, 3.3f);
        Add(root, TextStyle.Critical, "342!", 0.5f, 3.3f);
        Add(root, TextStyle.Healing, "+25", 3, 3.3f);
        Add(root, TextStyle.Button, "Größe, Übung, Straße", 7, 3.3f);
        Add(root, TextStyle.Title, "Привет, Việt Nam", -5.5f, 2.1f);
        Add(root, TextStyle.Button, "Costs <color=green>30</color> of <color=#FF5D5D>12</color> gold", 2, 2.1f);
        Add(root, TextStyle.Label, "missing: \u4F60 \u2603", 7, 2.1f);

        // The raw literal keeps the line break before the colour tag, so this text tests a set
        // break as well as wrapped ones.
        TextGraphic text = Add(root, TextStyle.Body, """
            Snorts, runs the hero down, then stands still long enough to be punished. Every third charge ends in a jump.
            <color=yellow>Level 12</color> adds 15% damage.
            """, -5, 0);
        text.Tint = Color.White;
        text.Layout.Wraps = true;
        text.Layout.MaxWidth = 700;
        text.Layout.Align = new Vector2(0, 1);

        TextGraphic narrow = Add(root, TextStyle.Title, "A title that is much too long for its header", 5, 0);
        narrow.Layout.Shrinks = true;
        narrow.Layout.MaxWidth = 500;

        float x = -9;

        for (int size = 10; size < 60; size += 6)
        {
            // The with expression copies the style, so the shared Title style keeps its own size.
            Add(root, TextStyle.Title with { Size = size }, $"{size}px", x, -4);
            // Wider letters need a wider step: size 10 moves x by 0.88 and size 52 by 2.056.
            x += size * 0.028f + 0.6f;
        }
    }

    private static TextGraphic Add(SceneObject root, TextStyle style, string text, float x, float y)
    {
        TextGraphic graphic = new() { Style = style };
        graphic.Set(text);
        root.Add(new SceneObject { LocalPosition = new Vector2(x, y), Components = [graphic] });
        return graphic;
    }
}
