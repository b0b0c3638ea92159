/*
 * Checks how texts are looked up, how the language is chosen and stored, and that the game data
 * has its texts. Most tests add a Localization to a small host and then use the static
 * LocalizeText. The last one starts the whole game, builds the keys from enums and tables and
 * compares them with the English texts.
 */
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class TextTests
{
    [Fact]
    public void Missing_or_invalid_text_is_shown_unchanged_and_logged_once()
    {
        using Host host = new(new HostOptions { IsStrict = false });
        host.Add<Localization>();

        // An unknown key comes back as it is, and the 5 is not filled in.
        Assert.Equal("Nowhere/{0}", LocalizeText.GetLocalize("Nowhere/{0}", 5));
        Assert.Equal("Nowhere/{0}", LocalizeText.GetLocalize("Nowhere/{0}"));
        // Without arguments the placeholder stays visible instead of causing an exception.
        Assert.Equal("Stage {0}", LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Stage, []));
        Assert.Equal("Stage 3/10", LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Stage, "3/10"));
        Assert.Equal("Not enough: ", LocalizeText.NoticeNotEnough());
        Assert.Equal("Flurry", LocalizeText.GetLocalize(EHero.FrozenHero));
        // The unknown key is asked for twice, but together with the unfilled stage text only two
        // lines are logged.
        Assert.Equal(2, host.Log.Lines.Count);
    }

    [Fact]
    public void Chosen_language_raises_an_event_and_is_stored()
    {
        using Host host = new();
        int changes = 0;
        Messenger.AddListener(EventKey.ChangeLanguage, () => changes++);

        // An unknown language is turned down without an event, so only the choice of German is
        // counted below.
        host.Add<Localization>().Choose("tlh");
        host.Get<Localization>().Choose(Languages.German);

        Assert.Equal("An", LocalizeText.GetLocalize(LocalizeKey.CommonKey._On));
        // A new instance reads the stored choice, as the next start of the game would.
        Assert.Equal(Languages.German, new Localization().Language);
        Assert.Equal(1, changes);
    }

    /// <summary>
    /// Nothing has been chosen yet, so the system decides. A language without texts, or none at
    /// all, falls back to English.
    /// </summary>
    [Theory]
    [InlineData("de", "de")]
    [InlineData("fr", "en")]
    [InlineData(null, "en")]
    public void The_first_start_speaks_the_language_of_the_system(string? system, string language)
    {
        using Host host = new(new HostOptions { Language = system });
        Assert.Equal(language, host.Add<Localization>().Language);
    }

    [Fact]
    public void Everything_named_in_tables_and_rewards_has_a_text()
    {
        using Host host = App.Startup.Start();
        var texts = Languages.TextsOf(Languages.English);

        // Builds the keys by the same patterns as the text table, so a new enum value or table row
        // fails here until it has its text. None values need no text. Dungeons are numbered from 1
        // in the keys, so Dungeon 0 needs Dungeon_1.
        string[] keys =
        [
            .. from hero in Enum.GetValues<EHero>() where hero != EHero.None from kind in new[] { "Name", "Description" } select $"Hero_{kind}/{hero}",
            .. from resource in Enum.GetValues<EResource>() where resource != EResource.None select $"Resource/{resource}",
            .. from resource in Enum.GetValues<EResource>() where resource != EResource.None select $"Use for/use_{resource}",
            .. from stat in Enum.GetValues<StatKey>() select $"Stat/{stat}",
            .. from rarity in Enum.GetValues<ERarity>() from kind in Enum.GetValues<EEquipment>() select $"Use for/use_{rarity}{kind}",
            .. from card in host.Get<BuffTable>().Rows from kind in new[] { "Name", "Description" } select $"Buff_{kind}/{card.Type}",
            .. from item in host.Get<EquipmentTable>().Rows from kind in new[] { "Name", "Description" } select $"Equipment_{kind}/{item.Id}",
            .. from world in host.Get<DungeonTable>().Worlds select $"Dungeon/Dungeon_{world.Dungeon + 1}",
        ];

        // Compared as a list so that a failure names the missing keys.
        Assert.Equal([], keys.Except(texts.Keys));
    }
}
