using System.Numerics;

namespace Game.UI;

/// <summary>A background with borders that fits its children.</summary>
public class Plate : Widget
{
    private Sprite? shown;

    public Plate()
    {
    }

    public Plate(string picture) => shown = Sprites.Get(picture);

    /// <summary>Read every frame, for backgrounds that depend on a state.</summary>
    public Func<string>? Picture { get; init; }

    public Color Tint { get; set; } = Color.White;

    protected override void OnRefresh()
    {
        if (Picture != null && Picture() is { } name && name != shown?.Name)
            shown = Sprites.Get(name);
    }

    protected override void Draw(Batch batch)
    {
        if (shown != null)
            batch.NineSlice(shown, Matrix3x2.Identity, DrawnArea, Tint);
    }
}
