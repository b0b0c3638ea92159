/*
 * Shows whether the player can afford one resource cost. The cost comes from a function and may
 * change with the hero or step, so both it and the owned amount are read whenever the label asks
 * for its text.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>A resource's icon, then the owned amount over the required one: green when it is enough, red when it is short.</summary>
internal sealed class UIRequirement : Row
{
    private readonly Func<(EResource Resource, double Amount)> required;
    /// <summary>
    /// The pair that the stored text was made from. It starts at -1 for both, which differs from
    /// any real amounts, so the first read formats.
    /// </summary>
    private (double Owned, double Required) shown = (-1, -1);
    private string text = "";

    public UIRequirement(Func<(EResource Resource, double Amount)> required)
    {
        this.required = required;
        Spacing = 8;
        Children =
        [
            new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, required().Resource)?.Name, Size = new Vector2(48), IsShown = () => HasIcon },
            new Label { Text = () => Amounts(), Style = TextStyle.Label with { Size = 30 } },
        ];
    }

    public bool HasIcon { get; init; } = true;

    private string Amounts()
    {
        (EResource resource, double amount) = required();
        (double Owned, double Required) now = (DataManager.Save.Resources.GetResource(resource), amount);
        // Formatting runs only when an amount has changed. The resource is not compared, because
        // the text depends on the two amounts alone.
        if (now != shown)
            (shown, text) = (now, CoreExtension.FormatRequire(now.Owned, now.Required));
        return text;
    }
}
