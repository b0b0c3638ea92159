using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>Selects the language of the game.</summary>
public sealed class UILanguagePanel : UIListRow
{
    private readonly Localization localization;

    public UILanguagePanel(Localization localization)
    {
        this.localization = localization;
        Height = 92;
        Parts =
        [
            new Image("features-2/language") { Size = new Vector2(64) },
            new Label { Key = "Common/Language", Style = TextStyle.Button with { Size = 32 }, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
            Arrow("ButtonLanguageBack", -1),
            new Label { Text = () => Languages.NameOf(localization.Language), Style = TextStyle.Label, Width = 150 },
            Arrow("ButtonLanguageNext", 1),
        ];
    }

    private int CurrentLanguageId => Math.Max(Languages.All.ToList().IndexOf(localization.Language), 0);

    /// <summary>Hidden at the end of the list, where it still takes up its space.</summary>
    private Widget Arrow(string name, int direction) => new()
    {
        Size = new Vector2(72, 68),
        Children =
        [
            new UIBaseButton
            {
                Name = name,
                MinWidth = 0,
                Size = new Vector2(72, 68),
                Padding = new Edges(0, 2, 0, 12),
                Icon = static () => Kit.Arrow,
                IconSize = 42,
                FacesLeft = direction < 0,
                IsShown = () => CurrentLanguageId + direction >= 0 && CurrentLanguageId + direction < Languages.All.Count,
                Clicked = () => UpdateLanguage(CurrentLanguageId + direction),
            },
        ],
    };

    private void UpdateLanguage(int id)
    {
        localization.Choose(Languages.All[id]);
        Logger.Log($"Update language: {localization.Language}");
    }
}
