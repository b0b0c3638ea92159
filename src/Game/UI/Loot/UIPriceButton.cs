using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// A button that shows a price, in red while the player cannot pay it; a press then shows what is missing. The button never pays:
/// the service does, in the same step in which it gives the goods.
/// </summary>
public sealed class UIPriceButton : UIBaseButton
{
    public UIPriceButton()
    {
        Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, Price!().Resource)?.Name;
        IconSize = 52;
        Text = () => PriceText(Price!().Value, DataManager.Save.Resources.HasResource(Price()));
    }

    public required Func<ResourceData> Price { get; init; }

    /// <summary>The key of a text before the price that says what it buys.</summary>
    public string Caption
    {
        init => Face.Add(new Label { Key = value, Style = TextStyle.Button, Margin = new Edges(0, 4, 8, 2) }, index: 0);
    }

    /// <summary>A price, in red while it cannot be paid. A conditional expression would make strings of both, in every frame.</summary>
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
