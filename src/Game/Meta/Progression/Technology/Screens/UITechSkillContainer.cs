using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The blueprint. It scrolls sideways when the tree is wider than the paper.</summary>
public sealed class UITechSkillContainer : Plate
{
    private const float Square = 46;

    private static readonly Color Line = Color.White.WithAlpha(0.07f);

    private readonly Sprite sketch = Sprites.Get("workshop/sketch");
    private readonly UITechSkillWires tree;
    private readonly ScrollView scroll;

    public UITechSkillContainer(TechSkillTalentService service, Func<int> currentId)
        : base("workshop/blueprint")
    {
        tree = new UITechSkillWires(service, currentId);
        // The scroll bar ends above the pin and the folded corner of the paper.
        scroll = Add(new ScrollView { Anchor = Anchor.Fill, Margin = new Edges(30, 64, 38, 64), IsHorizontal = true, IsVertical = false, Content = tree });
    }

    public void FocusOn(int id)
    {
        if (tree.Items.TryGetValue(id, out UITechSkillItem? item))
            scroll.FocusOnItem(item);
    }

    public void Celebrate(int id)
    {
        tree.Items[id].Punch();
        Celebration.Burst(tree.Items[id], UITechSkillWires.Glow);
    }

    protected override void Draw(Batch batch)
    {
        base.Draw(batch);
        Bounds paper = new(DrawnArea.Min + new Vector2(28, 36), DrawnArea.Max - new Vector2(36, 28));
        for (float x = paper.Left + Square; x < paper.Right; x += Square)
            batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(x, paper.Bottom), new Vector2(x + 2, paper.Top)), Line);
        for (float y = paper.Bottom + Square; y < paper.Top; y += Square)
            batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(paper.Left, y), new Vector2(paper.Right, y + 2)), Line);

        batch.Centered(sketch, new Vector2(paper.Left + 140, paper.Top - 140), Line.WithAlpha(0.18f), scale: 0.75f);
        batch.Centered(sketch, new Vector2(paper.Right - 170, paper.Bottom + 170), Line.WithAlpha(0.18f), degrees: 180);
    }
}
