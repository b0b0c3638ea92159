using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Says what the game stores, where, and what leaves this computer.</summary>
public sealed class UIPrivacyPanel : Panel
{
    private const float TextWidth = 900;

    public UIPrivacyPanel(Host host, CloudFolder cloud, ContactedAddresses contacted)
    {
        string outgoing = contacted.Hosts.Count == 0
            ? LocalizeText.GetLocalize(LocalizeKey.PrivacyKey._NothingLeaves)
            : LocalizeText.GetLocalize(LocalizeKey.PrivacyKey._Contacts, string.Join(", ", contacted.Hosts));

        Content = new UIWindow
        {
            Title = LocalizeKey.PrivacyKey._Title,
            HasClose = true,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Children =
                [
                    Topic("online/computer", LocalizeText.GetLocalize(LocalizeKey.PrivacyKey._OnDevice), host.Options.Folder),
                    Topic("online/cloud", LocalizeText.GetLocalize(LocalizeKey.PrivacyKey._InCloud), cloud.Location),
                    Topic("online/privacy", outgoing, folder: null),
                    new UIBaseButton { Name = "ButtonPrivacyOk", Key = LocalizeKey.CommonKey._OK, Look = ButtonLook.Primary, IsDefault = true, MinWidth = 220, Clicked = Close },
                ],
            },
        };
    }

    private static Plate Topic(string icon, string text, string? folder)
    {
        Column words = new() { Spacing = 6, Align = Align.Start, Width = TextWidth };
        words.Add(new Label { Text = () => text, Style = TextStyle.Body, Wraps = true, TextAlign = new Vector2(0, 0.5f) });
        if (folder != null)
            words.Add(new UIFolderLine(LocalizeKey.PrivacyKey._Folder, folder));

        return new Plate(Kit.Well) { Children = [new Row { Spacing = 28, Margin = 24, Children = [new Image(icon) { Size = new Vector2(104) }, words] }] };
    }
}
