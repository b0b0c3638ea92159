using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>A red dot with a mark that pops now and then. Reasons hang beside it or above it.</summary>
public sealed class UIBadge : Widget
{
    private const float Rest = 4;

    private readonly Image dot = new(Kit.Badge) { Name = "Content" };
    private readonly WidgetEffect pop;

    public UIBadge()
    {
        Size = new Vector2(34);
        Anchor = Anchor.TopRight.By(0.65f, 0.65f);
        TouchMode = TouchMode.Transparent;
        pop = dot.AddEffect();
        Add(dot);
        Add(new NotifiableMono());
    }

    protected override void OnUpdate(float delta)
    {
        float time = (float)(RealTime.Now % Rest) / 0.4f;
        pop.Scale = new Vector2(time < 1 ? 1 + 0.3f * MathF.Sin(time * MathF.PI) : 1);
    }
}
