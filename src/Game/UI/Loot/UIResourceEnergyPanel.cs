using Game.Data;

namespace Game.UI;

/// <summary>How much energy there is, and when the next point comes.</summary>
public sealed class UIResourceEnergyPanel : UIPill
{
    public UIResourceEnergyPanel(ResourcesSave wallet, EnergyService energy)
    {
        Icon = static () => "icons/energy";
        Text = () => $"{wallet.GetResource(EResource.Energy)} / {energy.GetCapacity()}";
        Add(new Label
        {
            Text = () => $"{new ClockText(energy.Cooldown)}",
            Style = TextStyle.Small with { Color = Color.Hex("CFE6FF"), Outline = 0.1f },
            Anchor = Anchor.Bottom.By(0.5f, 1),
            IsShown = () => !energy.IsFull && energy.Cooldown > TimeSpan.Zero,
        });
    }
}
