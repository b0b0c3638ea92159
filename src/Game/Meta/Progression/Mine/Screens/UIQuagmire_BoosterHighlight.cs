namespace Game.Meta;

/// <summary>Marks the cells that the selected tool would hit: green where it can be used, red where it cannot.</summary>
public sealed class UIQuagmire_BoosterHighlight : Widget
{
    private readonly Sprite highlightGreen = Sprites.Get("Quagmire/highlight.green");
    private readonly Sprite highlightRed = Sprites.Get("Quagmire/highlight.red");
    private (QuagmireBoosterShape Shape, GridCell Aim, bool IsValid)? shown;

    public void UpdateShape(QuagmireBoosterShape shape, GridCell aim, bool isValid) => shown = (shape, aim, isValid);

    public void Clear() => shown = null;

    protected override void Draw(Batch batch)
    {
        if (shown is not var (shape, aim, isValid))
            return;

        for (int i = 0; i < shape.Positions.Count; i++)
        {
            if (shape.GetPosition(aim, i) is { IsInside: true } cell)
                batch.Centered(isValid ? highlightGreen : highlightRed, UIQuagmireBlocks.CentreOf(cell));
        }
    }
}
