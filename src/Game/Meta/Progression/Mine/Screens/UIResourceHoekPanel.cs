/*
 * Pairs a pill that shows the picks over their capacity with a countdown to the next pick. Both
 * read the wallet and the mine's service through delegates, so the row keeps no copy of the
 * numbers that could go stale.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The picks and their limit, with the time until the next one while they recharge.</summary>
public sealed class UIResourceHoekPanel : Row
{
    public UIResourceHoekPanel(QuagmireServices supply, ResourcesSave wallet)
    {
        Spacing = 14;
        // A negative cooldown hides the timer, while a cooldown of exactly 0 still shows it.
        Children =
        [
            new UIPill
            {
                Icon = static () => ResourcesLoader.GetSprite(AtlasName.Resources, EResource.Hoek)?.Name,
                Text = () => $"{wallet.GetResource(EResource.Hoek).AsScore()}/{supply.CapacityHoek}",
                Components = [new UICurrencyTooltip { Type = EResource.Hoek }],
            },
            new UITimerPanel
            {
                Style = TextStyle.Label with { Color = TextStyle.Small.Color },
                Left = () => TimeSpan.FromSeconds(supply.TimeCooldownRecharge),
                IsShown = () => supply.TimeCooldownRecharge >= 0,
            },
        ];
    }
}
