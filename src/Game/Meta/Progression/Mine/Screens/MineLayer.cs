namespace Game.Meta;

/// <summary>The name and the pictures of one band of the mine.</summary>
public sealed class MineLayer
{
    public const int Variants = 3;

    private static readonly string[] Names = ["loam", "clay", "frost", "slate", "crystal", "ember"];

    private readonly string drawing;

    /// <summary>Bands beyond the drawn layers look like the deepest one.</summary>
    public MineLayer(int band)
    {
        string name = Names[Math.Min(band, Names.Length - 1)];
        (drawing, TitleKey) = ($"mine-{name}", $"Quagmire/Layer_{name}");
    }

    public string TitleKey { get; }

    public string Wall => $"{drawing}/wall";

    public string Crumb(EQuagmire kind) => kind == EQuagmire.Stone ? $"{drawing}/chip" : $"{drawing}/crumb";

    public Sprite Block(EQuagmire kind, int variant) => Sprites.Get($"{drawing}/{kind}_{variant}");

    /// <summary>The pieces that cover the seam to the right, the seam below, and the corner between four blocks.</summary>
    public (Sprite Right, Sprite Down, Sprite Corner) Masks(EQuagmire kind) =>
        (Sprites.Get($"{drawing}/edge_mask_{kind}"), Sprites.Get($"{drawing}/edge_mask_{kind}.down"), Sprites.Get($"{drawing}/vertice_mask_{kind}"));
}
