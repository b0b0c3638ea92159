namespace Game.UI;

/// <summary>The pictures of a <see cref="ButtonLook"/>.</summary>
internal sealed record ButtonPictures(string Normal, string Pressed, string Disabled)
{
    private const string Grey = "ui-kit/button.disabled";

    private static readonly ButtonPictures[] All =
    [
        new("ui-kit/button.secondary", "ui-kit-2/button.secondary.pressed", Grey),
        new("ui-kit/button.primary", "ui-kit/button.primary.pressed", Grey),
        new("ui-kit/button.danger", "ui-kit-2/button.danger.pressed", Grey),
        new("ui-kit/button.violet", "ui-kit-2/button.violet.pressed", Grey),
    ];

    public static ButtonPictures? Of(ButtonLook look) => look == ButtonLook.None ? null : All[(int)look];
}
