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

/// <summary>Lets a container place its children once, then leaves them alone.</summary>
public sealed class AutoDisableLayoutGroup : Component
{
    protected override void OnEnabled()
    {
        Get<Widget>().PlacesChildren = true;
        Delay(0.01f, () => Get<Widget>().PlacesChildren = false);
    }
}

/// <summary>Takes touches without showing anything.</summary>
public sealed class EmptyGraphicRaycast : Widget, IPointerListener
{
    public EmptyGraphicRaycast() => Anchor = Anchor.Fill;
}

/// <summary>A label with an old and a new value, for upgrades.</summary>
public sealed class UIValueChanged : Row
{
    private string label = "";
    private string oldValue = "";
    private string newValue = "";

    public UIValueChanged()
    {
        Spacing = 16;
        Children =
        [
            new Label { Text = () => label, Style = TextStyle.Body, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
            new Label { Text = () => oldValue, Style = TextStyle.Label },
            new Image(Kit.Arrow) { Size = new Vector2(28) },
            new Label { Text = () => newValue, Style = TextStyle.Label with { Color = Kit.Good } },
        ];
    }

    public void SetValue(string label, string oldValue, string newValue) =>
        (this.label, this.oldValue, this.newValue) = (label, oldValue, newValue);
}
