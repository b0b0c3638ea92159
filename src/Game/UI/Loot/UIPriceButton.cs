using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// A button with a price. The price is red while the player cannot pay it, and a click then shows what is missing.
/// The button itself never pays: the service takes the price and gives the goods in one step.
/// </summary>
public sealed class UIPriceButton : UIBaseButton
{
    public UIPriceButton()
    {
        Spends = true;
        Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, Price!().Resource)?.Name;
        IconSize = 52;
        Text = () => PriceText(Price!().Value, DataManager.Save.Resources.HasResource(Price()));
    }

    public required Func<ResourceData> Price { get; init; }

    public override bool IsDear => Price().Resource == EResource.Gem;

    /// <summary>The key of a text before the price.</summary>
    public string Caption
    {
        init => Face.Add(new Label { Key = value, Style = TextStyle.Button, Margin = new Edges(0, 4, 8, 2) }, index: 0);
    }

    /// <summary>
    /// Formats a price, in red if the player cannot pay it. Not a conditional expression, as that would allocate
    /// strings every frame.
    /// </summary>
    public static Phrase PriceText(double amount, bool canPay)
    {
        if (canPay)
            return $"{amount.AsScore()}";
        return $"<color=#FFB3A8>{amount.AsScore()}</color>";
    }

    protected override void Action()
    {
        if (!Shortage.Answer(Price()))
            base.Action();
    }
}
