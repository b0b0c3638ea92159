/*
 * Lists the entries of Languages.All with the current language preselected; Apply hands the chosen
 * code to Localization, logs its name and closes the panel.
 */
using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>Switches the language from any screen.</summary>
public sealed class UICheatSetLanguage : Panel
{
    public UICheatSetLanguage(Localization localization)
    {
        UICheatChoice<string> language = new(Languages.All, static (code, position) => $"{position}. {Languages.NameOf(code)}") { Value = localization.Language };
        Content = CheatKit.Window("Set Language", CheatKit.Line("Language", language), new UIButtonCheat("Apply", Apply) { IsDefault = true });

        // A local function, because the choice it reads exists only inside the constructor.
        void Apply()
        {
            localization.Choose(language.Value);
            Logger.Log($"Update language: {Languages.NameOf(language.Value)}");
            Close();
        }
    }
}
