namespace Game.Core;

/// <summary>The game's music and shared sounds. From each list, one clip is picked at random.</summary>
public sealed class SoundData
{
    public const string ADDRESS = "Sound Data";

    private const float MenuVolume = 0.6f;
    private const float BonusVolume = 0.6f;
    private const float BattleVolume = 0.3f;
    private const float BossVolume = 1.5f;

    private SoundClip? lastGameTheme;

    // Not the game's random source: the choice of music must not affect a battle's outcome.
    private readonly RandomSource dice = new((ulong)Environment.TickCount64);

    public SoundClip? MenuTheme { get; init; } = Sounds.Find("Music/Home");
    public SoundClip? BonusStageTheme { get; init; } = Sounds.Find("Music/Fountain");
    public IReadOnlyList<SoundClip> GameThemes { get; init; } = Find("Music/Battle", "Music/Battle2");
    public IReadOnlyList<SoundClip> BossThemes { get; init; } = Find("Music/Boss", "Music/Boss2", "Music/Boss3");

    public IReadOnlyList<SoundClip> WinSFXs { get; init; } = Find("Jingle/Win", "Jingle/Win2");

    /// <summary>Short, and without a third, so that they fit the key of the fight that follows.</summary>
    public IReadOnlyList<SoundClip> StageSFXs { get; init; } = Find("Jingle/Stage", "Jingle/Stage2");

    public IReadOnlyList<SoundClip> LoseSFXs { get; init; } = Find("Jingle/Lose");
    public SoundClip? StartSFX { get; init; } = Sounds.Find(AddressableName.SFX_StartBattle);
    public IReadOnlyList<SoundClip> ClickSFXs { get; init; } = Find(AddressableName.SFX_Button_Common);

    public void PlayMenuTheme() => Controller?.PlayMusic(MenuTheme, MenuVolume);

    public void PlayFountainTheme() => Controller?.PlayMusic(BonusStageTheme, BonusVolume);

    /// <summary>Fades to the music of a battle, never to the same theme twice in a row.</summary>
    /// <param name="world">Counted from 1. If the world has a theme of its own, it is one of the candidates.</param>
    public void PlayGameTheme(int world = 1)
    {
        IReadOnlyList<SoundClip> themes = GameThemesOf(world);
        lastGameTheme = Random(themes.Count > 1 ? [.. themes.Where(theme => theme != lastGameTheme)] : themes);
        Controller?.ChangeMusic(lastGameTheme, BattleVolume);
    }

    public IReadOnlyList<SoundClip> GameThemesOf(int world) =>
        $"Music/World{world}" is var own && Sounds.Names.Contains(own) ? [.. Find(own), .. GameThemes] : GameThemes;

    /// <summary>
    /// Fades to a boss theme. Called by the boss's introduction and again by its entrance; the second call keeps
    /// the theme.
    /// </summary>
    /// <param name="own">The name of the boss's own theme, if it has one.</param>
    public void PlayBossTheme(string? own = null) =>
        Controller?.PlayMusic(own != null ? Sounds.Find(own) : BossThemes.FirstOrDefault(theme => theme == Controller.Music) ?? Random(BossThemes), BossVolume);

    /// <param name="endsRun">False between two stages, where a long fanfare would lie over the next fight.</param>
    public void PlayWinSFX(bool endsRun = true) => Controller?.PlayOneShot(Random(endsRun ? WinSFXs : StageSFXs), 1);

    public void PlayLoseSFX() => Controller?.PlayOneShot(Random(LoseSFXs), 1);

    public void PlayStartSFX() => Controller?.PlayOneShot(StartSFX, 1);

    private static SoundController? Controller => SoundController.Instance;

    internal SoundClip? Random(IReadOnlyList<SoundClip> clips) => clips.Count == 0 ? null : dice.Pick(clips);

    private static SoundClip[] Find(params string[] names) => [.. names.Select(Sounds.Find).OfType<SoundClip>()];
}
