using System.Numerics;

namespace Game.Modes;

/// <summary>The gate at the foot of the tower, in the sand. It has neither a number nor a button.</summary>
public sealed class UITowerBotFloorItem : Image
{
    /// <summary>How far the picture reaches up behind the first storey.</summary>
    public const float Overlap = 4;

    /// <summary>The dune line lies this far above the picture's lower edge.</summary>
    private const float SandHeight = 120;
    private const float Beyond = 3000;

    private static readonly Color Sand = Color.Hex("E3B068");

    private readonly Sprite dunes = Sprites.Get("Tower/sand");

    public UITowerBotFloorItem() : base("Tower/gate")
    {
    }

    /// <summary>The sand goes on to every edge of the screen, also while the list is pulled beyond its end.</summary>
    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        float ground = area.Bottom + SandHeight;
        for (float left = area.Centre.X - Beyond; left < area.Centre.X + Beyond; left += dunes.BoxSize.X - 1)
            batch.Image(dunes, Matrix3x2.Identity, new Bounds(new Vector2(left, ground - 1), new Vector2(left, ground - 1) + dunes.BoxSize), Color.White);
        batch.Rectangle(Matrix3x2.Identity, new Bounds(area.Centre - new Vector2(Beyond), new Vector2(area.Centre.X + Beyond, ground)), Sand);
        base.Draw(batch);
    }
}
