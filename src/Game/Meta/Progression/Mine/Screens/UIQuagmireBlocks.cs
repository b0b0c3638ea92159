using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Draws the blocks of the shaft: one mass for each kind, finds, cracks, and shadow on what the pick cannot reach.</summary>
public sealed class UIQuagmireBlocks : Widget
{
    private const float Cell = ConstantValue.QuagmireCellSize;
    private const float SecondsPerRow = 0.6f;
    private const float ShadowOpacity = 0.5f;
    private const float ShadowFadePerSecond = 5;

    private readonly Sprite cracks = Sprites.Get("Quagmire/cracks");
    private readonly Sprite glint = Sprites.Get("effects/p.star");
    private readonly List<UIQuagmire_Cell> cells = [];
    private readonly DigService mine;
    private readonly QuagmireTable table;
    private int depth;

    /// <summary>The rows by which the picture still lies below its cells' positions.</summary>
    private float scroll;

    public UIQuagmireBlocks(DigService mine, QuagmireTable table)
    {
        (this.mine, this.table, depth) = (mine, table, mine.Depth);
        Anchor = Anchor.Fill;
        AddNewBlocks();
        cells.ForEach(static cell => cell.Shadow = cell.Interactable ? 0 : 1);
    }

    /// <summary>In metres, with the fraction of a running scroll.</summary>
    public float ShownDepth => depth - scroll;

    /// <summary>The middle of a cell, measured from the middle of the grid.</summary>
    public static Vector2 CentreOf(GridCell cell) =>
        new Vector2(cell.X - (ConstantValue.QuagmireWidth - 1) / 2f, cell.Y - (ConstantValue.QuagmireHeight - 1) / 2f) * Cell;

    /// <summary>The cell under a point that is measured from the middle of the grid. It may lie outside.</summary>
    public static GridCell CellAt(Vector2 point) =>
        new((int)MathF.Floor(point.X / Cell + ConstantValue.QuagmireWidth / 2f), (int)MathF.Floor(point.Y / Cell + ConstantValue.QuagmireHeight / 2f));

    /// <summary>Shows the damage of a block, and takes it away when it is broken. Null when it is no longer shown.</summary>
    public UIQuagmire_Cell? ShowHit(QuagmireCellSave block)
    {
        UIQuagmire_Cell? cell = cells.Find(shown => shown.Save == block);
        cell?.Hp = block.Hp;
        if (cell is { Hp: < 1 })
        {
            cells.Remove(cell);
            UpdateVisuals();
        }

        return cell;
    }

    /// <summary>Lets the rows that a dig has added rise into sight.</summary>
    public async Task ScrollUp(int rows)
    {
        cells.ForEach(cell => cell.Pos = cell.Pos.Moved(0, rows));
        (depth, scroll) = (depth + rows, rows);
        AddNewBlocks();
        await Until(Tweens.Count(this, rows, 0, rows * SecondsPerRow, left => scroll = left).With(Ease.InOutSine));
        cells.RemoveAll(static cell => !cell.Pos.IsInside);
    }

    protected override void OnUpdate(float delta)
    {
        foreach (UIQuagmire_Cell cell in cells)
            cell.Shadow = Math.Clamp(cell.Shadow + (cell.Interactable ? -delta : delta) * ShadowFadePerSecond, 0, 1);
    }

    protected override void Draw(Batch batch)
    {
        batch.Rectangle(Matrix3x2.Identity, DrawnArea, Kit.Veil);
        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, DrawnArea);
        using Batch.Scope moved = batch.Inside(Matrix3x2.CreateTranslation(0, -scroll * Cell));
        DrawMasses(batch);
        foreach (UIQuagmire_Cell cell in cells)
            DrawDetails(batch, cell, CentreOf(cell.Pos));
    }

    private static void DrawHealth(Batch batch, Vector2 centre, float share)
    {
        Bounds bar = Bounds.Around(centre + new Vector2(0, -48), new Vector2(84, 10));
        batch.Rectangle(Matrix3x2.Identity, bar.GrownBy(4), TextStyle.Ink);
        batch.Rectangle(Matrix3x2.Identity, new Bounds(bar.Min, new Vector2(bar.Left + bar.Size.X * share, bar.Top)), Kit.Good);
    }

    /// <summary>Each pass covers the one before: outlines across the seams, blocks, then the masks that hide the seams.</summary>
    private void DrawMasses(Batch batch)
    {
        Vector2 right = new(Cell / 2, 0);
        Vector2 down = new(0, -Cell / 2);
        foreach (UIQuagmire_Cell cell in cells)
        {
            if (cell.Joins.Right)
                batch.Rectangle(Matrix3x2.Identity, Bounds.Around(CentreOf(cell.Pos) + right, new Vector2(Cell / 2, Cell)), TextStyle.Ink);
            if (cell.Joins.Down)
                batch.Rectangle(Matrix3x2.Identity, Bounds.Around(CentreOf(cell.Pos) + down, new Vector2(Cell, Cell / 2)), TextStyle.Ink);
        }

        foreach (UIQuagmire_Cell cell in cells)
            batch.Centered(cell.Picture, CentreOf(cell.Pos));

        DrawMasks(batch, right, static cell => cell.Joins.Right ? cell.Masks.Right : null);
        DrawMasks(batch, down, static cell => cell.Joins.Down ? cell.Masks.Down : null);
        DrawMasks(batch, right + down, static cell => cell.Joins.Corner ? cell.Masks.Corner : null);
    }

    private void DrawMasks(Batch batch, Vector2 offset, Func<UIQuagmire_Cell, Sprite?> maskOf)
    {
        foreach (UIQuagmire_Cell cell in cells)
        {
            if (maskOf(cell) is { } mask)
                batch.Centered(mask, CentreOf(cell.Pos) + offset);
        }
    }

    private void DrawDetails(Batch batch, UIQuagmire_Cell cell, Vector2 centre)
    {
        if (cell.IsCracked)
            batch.Centered(cracks, centre);
        if (cell.Find != null)
            batch.Centered(cell.Find, centre);
        if (cell.IsCracked)
            DrawHealth(batch, centre, (float)cell.Hp / cell.Entity.Hp);

        // Not a picture: rounded to its pixels, it would leave light seams between neighbours.
        batch.Rectangle(Matrix3x2.Identity, Bounds.Around(centre, new Vector2(Cell)), TextStyle.Ink.WithAlpha(cell.Shadow * ShadowOpacity));

        // A find glints for half a second in every three, each at its own moment.
        float phase = (RealTime.Now + cell.Save.Serial * 0.77).Within(3) * 2;
        if (cell.Find != null && phase is > 0 and < 1)
            batch.Image(glint, Matrix3x2.Identity, Bounds.Around(centre + new Vector2(20, 24), new Vector2(64 * MathF.Sin(phase * MathF.PI))), Color.White, isGlow: true);
    }

    private void AddNewBlocks()
    {
        foreach (QuagmireCellSave block in mine.Blocks.Where(block => !cells.Exists(cell => cell.Save == block)))
            cells.Add(new UIQuagmire_Cell(block, table.GetById(block.Id)));
        UpdateVisuals();
    }

    private void UpdateVisuals()
    {
        Dictionary<GridCell, EQuagmire> kinds = cells.ToDictionary(static cell => cell.Pos, static cell => cell.Type);
        foreach (UIQuagmire_Cell cell in cells)
        {
            (bool right, bool down) = (IsAlike(1, 0), IsAlike(0, -1));
            cell.Joins = (right, down, right && down && IsAlike(1, -1));
            if (cell.Pos.IsInside)
                cell.Interactable = cell.Pos.IsBesideGap(kinds.ContainsKey);

            bool IsAlike(int x, int y) => kinds.GetValueOrDefault(cell.Pos.Moved(x, y)) == cell.Type;
        }
    }
}
