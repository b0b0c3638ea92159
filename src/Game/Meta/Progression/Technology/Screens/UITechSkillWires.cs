using System.Numerics;

namespace Game.Meta;

/// <summary>The nodes of the technology tree in their columns, and the pipes from each node to those that depend on it.</summary>
public sealed class UITechSkillWires : Widget
{
    public static readonly Color Glow = Color.Hex("3DE7FF");

    private static readonly Vector2 Pitch = new(250, 268);

    private readonly Sprite wireOff = Sprites.Get("workshop/pipe");
    private readonly Sprite wireOn = Sprites.Get("workshop/pipe.on");
    private readonly Sprite collar = Sprites.Get("workshop/collar");
    private readonly Dictionary<int, UITechSkillItem> items = [];
    private readonly (UITechSkillItem From, UITechSkillItem To)[] wires;

    public UITechSkillWires(TechSkillTalentService service, Func<int> currentId)
    {
        int columns = service.GetHeight();
        Width = columns * Pitch.X;
        for (int column = 0; column < columns; column++)
        {
            IReadOnlyList<SkillNode> nodes = service.GetLayers(column);
            foreach ((int row, SkillNode node) in nodes.Index())
            {
                Vector2 place = new(column - (columns - 1) / 2f, (nodes.Count - 1) / 2f - row);
                items[node.Id] = Add(new UITechSkillItem(service, node.Id, currentId) { At = place * Pitch + new Vector2(0, 14) });
            }
        }

        wires = [.. from item in items.Values from dependent in item.Node.DependentNodes select (item, items[dependent.Id])];
    }

    public IReadOnlyDictionary<int, UITechSkillItem> Items => items;

    protected override void Draw(Batch batch)
    {
        foreach ((UITechSkillItem from, UITechSkillItem to) in wires)
            DrawWire(batch, DrawnArea.Centre + from.At, DrawnArea.Centre + to.At, to.Node.IsAllocated);
    }

    private void DrawWire(Batch batch, Vector2 from, Vector2 to, bool isOpen)
    {
        float length = Vector2.Distance(from, to);
        using Batch.Scope along = batch.Inside(Matrix3x2.CreateRotation(MathF.Atan2(to.Y - from.Y, to.X - from.X)) * Matrix3x2.CreateTranslation(from));
        Vector2 middle = new(length / 2, 0);
        if (isOpen)
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(middle, new Vector2(length, 130)), Glow.WithAlpha(0.45f), Glow.WithAlpha(0), isGlow: true);

        batch.Image(isOpen ? wireOn : wireOff, Matrix3x2.Identity, Bounds.Around(middle, new Vector2(length, wireOn.BoxSize.Y)), Color.White);
        if (isOpen)
            batch.Light(new Vector2(length * (RealTime.Now * 0.6).Within(1), 0), 64, Color.White);

        batch.Centered(collar, new Vector2(88, 0));
        batch.Centered(collar, new Vector2(length - 88, 0));
    }
}
