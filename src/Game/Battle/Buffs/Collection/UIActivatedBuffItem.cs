using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>A card in the list of a run. It is grey once its once-per-run effect is spent; a click opens its tooltip.</summary>
public sealed class UIActivatedBuffItem : UIBuffItemBase
{
    private static readonly Color Spent = Color.Hex("737373");

    public UIActivatedBuffItem()
    {
        Size = new Vector2(180, 236);
        Clicked = () => PanelManager.Open<UITooltipPanel>(tooltip => tooltip.Show(new BuffData(Entity.Type)));
        Components = [new UIButtonSound(), new UIButtonScalable { ScaleFactorIn = 0.95f, ScaleFactorOut = 1.05f }];

        Outline.Margin = new Edges(4, 0, 4, 44);
        (Icon.Size, Icon.At) = (new Vector2(104), new Vector2(0, 12));
        (NameLabel.Style, NameLabel.Anchor, NameLabel.Height) = (TextStyle.Number, Anchor.BottomEdge, 30);

        Children = [Outline, Icon, new UICardStars(this, 38) { At = new Vector2(0, -62) }, NameLabel];
    }

    public bool IsSpent { get; private set; }

    public override void SetInfo()
    {
        base.SetInfo();
        IsSpent = RunCards.Record?.BuffEquipped.GetValueOrDefault(Entity.Type) is { CanActiveAgain: false };
        Icon.Tint = Outline.Tint = IsSpent ? Spent : Color.White;
        Icon.IsGrey = Outline.IsGrey = IsSpent;
    }
}
