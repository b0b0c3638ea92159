using System.Numerics;

namespace Game.UI;

/// <summary>A small square button at the side of a screen.</summary>
public class UITileButton() : UIPictureButton(112, 112, 88, new Vector2(0, 4), -20, TextStyle.Label)
{
    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !IsUsable;
    }

    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(IsPressed && IsUsable ? Kit.TilePressed : Kit.Tile), Matrix3x2.Identity, DrawnArea, Color.White);
}
