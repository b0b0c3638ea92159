using System.Numerics;

namespace Game.Meta;

/// <summary>The depth in metres, the name of the layer, and a needle on a scale with one section for each layer.</summary>
public sealed class UIDepthGauge : Widget
{
    private const float ScaleLength = 600;

    private readonly Sprite gauge = Sprites.Get("Quagmire/gauge");
    private readonly Sprite needle = Sprites.Get("Quagmire/needle");
    private readonly QuagmireTable table;
    private readonly Func<float> depth;
    private readonly Label layerName = new() { Style = TextStyle.Button with { Color = TextStyle.Small.Color }, At = new Vector2(0, 352) };

    public UIDepthGauge(QuagmireTable table, Func<float> depth)
    {
        (this.table, this.depth) = (table, depth);
        Children = [new Label { Text = () => $"{(int)MathF.Round(depth())} m", Style = TextStyle.Huge with { Size = 60 }, At = new Vector2(0, 408) }, layerName];
    }

    /// <summary>The band of the bottom row.</summary>
    public int Band => table.FindIndexHeight((int)MathF.Round(depth()));

    public void ShowLayer(MineLayer layer) => layerName.Key = layer.TitleKey;

    protected override void Draw(Batch batch)
    {
        // The last layer has no end; its section stands for as much depth again as lies above it.
        float top = Band == 0 ? 0 : table.Bands[Band].MaxHeight;
        float bottom = Band + 1 < table.Bands.Count ? table.Bands[Band + 1].MaxHeight : 2 * top + 1;
        float share = (Band + Math.Clamp((depth() - top) / (bottom - top), 0, 1)) / table.Bands.Count;
        batch.Centered(gauge, Vector2.Zero);
        batch.Centered(needle, new Vector2(44, ScaleLength * (0.5f - share)));
    }
}
