using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Presents the item that a merge has made. It is in the inventory already.</summary>
public sealed class UIMergeRarityResultPanel : Panel
{
    private readonly UIItemShowcase showcase = new(280) { Margin = new Edges(0, 40, 0, 44) };
    private readonly UIMergeRarityInfoNewItemView uiInfo = new() { Anchor = Anchor.Fill, Margin = new Edges(44, 34, 44, 38) };

    public UIMergeRarityResultPanel()
    {
        Add(new Veil { Closes = true, Top = Kit.Veil.WithAlpha(0.94f), Bottom = Kit.Veil.WithAlpha(0.94f) }, index: 0);
        Content = new Column
        {
            Spacing = 24,
            Components = [new UITweenScale { FromScale = new Vector2(0.7f), IsFading = true }],
            Children =
            [
                new Plate("ui-kit-4/ribbon")
                {
                    MinWidth = 560,
                    Height = 118,
                    Children = [new Label { Key = "Merge/Done", Style = TextStyle.Huge with { Size = 60 }, Margin = new Edges(90, 0, 90, 14) }],
                },
                showcase,
                new Plate(Kit.Panel) { Width = 720, Children = [uiInfo] },
                new UIBaseButton { Name = "ButtonMerged", Look = ButtonLook.Primary, Key = "Common/OK", IsDefault = true, MinWidth = 260, Clicked = Close },
            ],
        };
    }

    public void Show(EquippableItem item)
    {
        showcase.Show(item);
        uiInfo.Set(item);
        Show();
        showcase.Celebrate();
    }
}
