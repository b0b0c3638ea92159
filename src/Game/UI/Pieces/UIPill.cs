using System.Numerics;

namespace Game.UI;

/// <summary>A counter: an icon, a number and an optional button to get more.</summary>
public class UIPill : Plate
{
    private readonly Image icon = new() { Anchor = Anchor.Left.By(0.36f, 0.5f), Size = new Vector2(80) };
    private readonly Label label = new() { Style = TextStyle.Label with { Size = 32 }, Anchor = Anchor.Fill, Margin = new Edges(54, 0, 20, 0) };
    private readonly UIPlusButton plus = new() { Anchor = Anchor.Right, IsActive = false };

    public UIPill() : base(Kit.Pill)
    {
        Size = new Vector2(250, 60);
        Add(icon);
        Add(label);
        Add(plus);
    }

    public Func<Phrase>? Icon
    {
        set => icon.Sprite = value;
    }

    public Func<Phrase>? Text
    {
        set => label.Text = value;
    }

    /// <summary>Opens a screen where the player can get more.</summary>
    public Action? More
    {
        set
        {
            plus.Clicked = value;
            plus.SetActive(value != null);
            label.Margin = label.Margin with { Right = value != null ? 60 : 20 };
        }
    }

    /// <summary>The target of flying icons.</summary>
    public Widget IconPlace => icon;
}
