using System.Numerics;

namespace Game.UI;

/// <summary>The widget of a tooltip, with an optional picture, title and text.</summary>
public sealed class UITooltipView : Plate
{
    private const int LongText = 100;
    private const float Stays = 2;
    private const float TailOverlap = 9;

    private readonly FlowGroup showing = new(TimeKind.Real);
    private readonly WidgetEffect size;
    private readonly Label descriptionText;
    private readonly Image tail = new(Kit.TooltipTail);
    private TooltipData data = new();
    private Tween tween;

    public UITooltipView() : base(Kit.Tooltip)
    {
        TextStyle header = TextStyle.Label with { Color = TextStyle.Ink, Outline = 0 };
        TextStyle description = TextStyle.Body with { Color = TextStyle.Ink, Size = 24 };
        TouchMode = TouchMode.Transparent;
        MinWidth = 120;
        size = AddEffect();
        Add(tail);
        Add(new Row
        {
            Spacing = 16,
            Margin = new Edges(28, 20, 28, 26),
            Children =
            [
                new Image { Sprite = () => data.Icon, Size = new Vector2(72), IsShown = () => data.Icon != null },
                new Column
                {
                    Align = Align.Start,
                    Children =
                    [
                        new Label { Text = () => data.Header, Style = header, IsShown = () => data.Header.Length > 0 },
                        descriptionText = new Label { Text = () => data.Description, Style = description, Wraps = true, IsShown = () => data.Description.Length > 0 },
                    ],
                },
            ],
        });
    }

    /// <summary>Whether the text is long enough to need several lines.</summary>
    public bool IsWide => float.IsFinite(descriptionText.MaxWidth);

    /// <summary>Sets the position of the tail, which points at the described widget.</summary>
    public void SetPivot(float x, float y)
    {
        Pivot = new Vector2(x, y);
        bool isBelow = y > 0.5f;
        tail.Anchor = Anchor.Point(Math.Clamp(x, 0.15f, 0.85f), isBelow ? 1 : 0).By(0.5f, 1);
        tail.At = new Vector2(0, isBelow ? -TailOverlap : TailOverlap);
        tail.LocalRotation = isBelow ? 180 : 0;
    }

    public void SetData(TooltipData data)
    {
        SetIcon(data.Icon);
        SetHeader(data.Header);
        SetDescription(data.Description);
        Show();
    }

    public void SetIcon(string? icon) => data = data with { Icon = icon };

    public void SetHeader(string header) => data = data with { Header = header };

    /// <summary>A long text is wrapped.</summary>
    public void SetDescription(string description)
    {
        data = data with { Description = description };
        if (description.Length > 0)
            descriptionText.MaxWidth = description.Length > LongText ? 460 : float.PositiveInfinity;
    }

    /// <summary>Appears and stays for two seconds after the last call.</summary>
    public void Show()
    {
        SetActive(true);
        showing.Stop();
        ScaleTo(0, 1, Ease.OutBack);
        showing.Delay(Stays, () => ScaleTo(1, 0, Ease.InBack).Then(() => SetActive(false)));
    }

    protected override void OnDisabled()
    {
        showing.Stop();
        tween.Stop();
    }

    private Tween ScaleTo(float from, float to, Ease ease)
    {
        tween.Stop();
        return tween = Tweens.Count(this, from, to, 0.25f, scale => size.Scale = new Vector2(scale)).With(ease);
    }
}
