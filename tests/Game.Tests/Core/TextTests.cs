using Game.Core;

namespace Game.Tests;

public sealed class TextTests
{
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
}
