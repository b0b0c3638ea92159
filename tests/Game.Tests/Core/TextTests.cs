using System.Text.RegularExpressions;
using Game.Core;

namespace Game.Tests;

public sealed partial class TextTests
{
    [Fact]
    public void Languages_have_the_same_keys_and_places_for_values()
    {
        var english = Languages.TextsOf(Languages.English);

        foreach (string language in Languages.All)
        {
            var texts = Languages.TextsOf(language);

            Assert.Empty(english.Keys.Except(texts.Keys).Select(key => $"{language} lacks {key}"));
            Assert.Empty(texts.Keys.Except(english.Keys).Select(key => $"only {language} has {key}"));
            Assert.Empty(from text in texts where PlacesIn(text.Value) != PlacesIn(english[text.Key]) select $"{language} {text.Key}");
        }
    }

    [Fact]
    public void A_missing_or_misfitting_text_is_shown_as_it_stands_and_named_once()
    {
        using Host host = new();
        host.Add<Localization>();

        Assert.Equal("Nowhere/{0}", LocalizeText.GetLocalize("Nowhere/{0}", 5));
        Assert.Equal("Nowhere/{0}", LocalizeText.GetLocalize("Nowhere/{0}"));
        Assert.Equal("Stage {0}", LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Stage, []));
        Assert.Equal("Stage 3/10", LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Stage, "3/10"));
        Assert.Equal("Not enough ", LocalizeText.NoticeNotEnough());
        Assert.Equal(2, host.Log.Lines.Count);
    }

    [Fact]
    public void A_chosen_language_is_heard_of_and_kept()
    {
        using Host host = new();
        int changes = 0;
        Messenger.AddListener(EventKey.ChangeLanguage, () => changes++);

        host.Add<Localization>().Choose("tlh");
        host.Get<Localization>().Choose(Languages.German);

        Assert.Equal("An", LocalizeText.GetLocalize(LocalizeKey.CommonKey._On));
        Assert.Equal(Languages.German, new Localization().Language);
        Assert.Equal(1, changes);
    }

    private static string PlacesIn(string text) =>
        string.Concat(Places().Matches(text).Select(place => place.Value).Distinct().Order());

    [GeneratedRegex(@"\{\d+[^}]*\}|</?\w+[^>]*>")]
    private static partial Regex Places();
}
