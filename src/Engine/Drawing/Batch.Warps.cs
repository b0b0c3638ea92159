using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class Batch
{
    private const int WarpCells = 12;

    /// <summary>Draws a sprite that fills the area and is then deformed, like cloth in the wind.</summary>
    /// <param name="sprite">The sprite.</param>
    /// <param name="matrix">Transforms the deformed area to the current space.</param>
    /// <param name="area">The area before the deformation.</param>
    /// <param name="tint">Multiplied with the picture's colours.</param>
    /// <param name="warp">Returns the new position for a point of the area, and its brightness from 0 to 1 as Z.</param>
    public void Warped(Sprite sprite, in Matrix3x2 matrix, Bounds area, Color tint, Func<Vector2, Vector3> warp)
    {
        const int SIDE = WarpCells + 1;
        Matrix3x2 full = matrix * state.View;
        Bounds picture = PictureArea(sprite, area);
        uint mode = ModeOf(sprite, isGlow: false);
        Span<Vertex> grid = stackalloc Vertex[SIDE * SIDE];

        for (int i = 0; i < grid.Length; i++)
        {
            Vector2 share = new Vector2(i % SIDE, i / SIDE) / WarpCells;
            Vector3 bent = warp(new Vector2(picture.Left, picture.Top) + picture.Size * share * new Vector2(1, -1));
            uint texCoord = (uint)float.Lerp(sprite.Left, sprite.Right, share.X) | (uint)float.Lerp(sprite.Top, sprite.Bottom, share.Y) << 16;
            grid[i] = new Vertex(Vector2.Transform(new Vector2(bent.X, bent.Y), full), texCoord, Bits(tint.Times(Color.Black.Mixed(Color.White, bent.Z))), 0, mode);
        }

        for (int cell = 0; cell < WarpCells * WarpCells; cell++)
        {
            int corner = cell + cell / WarpCells;
            ref Vertex vertex = ref Take();
            vertex = grid[corner];
            Unsafe.Add(ref vertex, 1) = grid[corner + 1];
            Unsafe.Add(ref vertex, 2) = grid[corner + SIDE + 1];
            Unsafe.Add(ref vertex, 3) = grid[corner + SIDE];
        }
    }
}
