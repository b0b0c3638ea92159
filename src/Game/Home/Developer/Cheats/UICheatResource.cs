/*
 * Builds a form that grants a typed amount of a chosen resource through Rewards, while the Held
 * label reads the wallet anew whenever its text is evaluated.
 */
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Credits any amount of one resource.</summary>
public sealed class UICheatResource : Panel
{
    public UICheatResource(ResourcesSave wallet) => Content = CheatKit.Window(
        "Cheat Resource",
        CheatKit.Line("Resource", Resource),
        CheatKit.Line("Held", new Label { Text = () => $"{wallet.GetResource(Resource.Value):0.##}", Style = TextStyle.Label }),
        CheatKit.Line("Amount", InputResource),
        new UIButtonCheat("Add", Credit) { IsDefault = true });

    public UICheatChoice<EResource> Resource { get; } = new(Enum.GetValues<EResource>());

    public UITextInput InputResource { get; } = CheatKit.Input("Amount", "1000");

    private void Credit()
    {
        // The choices come from Enum.GetValues and so include None, which is turned away before
        // the amount is even read.
        if (Resource.Value == EResource.None)
            CheatKit.Refuse("None is not a resource.");
        else if (CheatKit.TryReadNumber(InputResource.Value, 1, int.MaxValue, out int amount))
            Rewards.Grant([LootParams.Of(Resource.Value, amount)], withBonus: false);
    }
}
