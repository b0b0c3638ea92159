using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// A button with its price on it, red while the player cannot pay it. Who presses it then is told what is missing; the
/// click itself pays nothing: that is the service's business, in the same step as what is bought.
/// </summary>
public sealed class UIPriceButton : UIBaseButton
{
    public UIPriceButton()
    {
        Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, Price!().Resource)?.Name;
        IconSize = 52;
        Text = () => CanPay ? $"{Price!().Value.AsScore()}" : $"<color=#FFB3A8>{Price!().Value.AsScore()}</color>";
    }

    public required Func<ResourceData> Price { get; init; }

    private bool CanPay => DataManager.Save.Resources.HasResource(Price());

    protected override void Action()
    {
        if (!Shortage.Answer(Price()))
            base.Action();
    }
}
