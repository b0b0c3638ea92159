namespace Game.Core;

/// <summary>Plays the music and the sounds of screens. Survives scene changes.</summary>
public sealed class SoundController : LiveSingleton<SoundController>
{
    private const float PauseSeconds = 1;
    private const float FadeSeconds = 0.3f;

    private readonly SoundSource sfxPlayer = new();
    private readonly SoundSource musicPlayer = new() { IsMusic = true, IsLooping = true };
    private readonly float masterMusicVolume;

    /// <summary>The volume of the current theme, relative to the master volume.</summary>
    private float lastVolumeMusic = 1;

    /// <summary>Incremented by each music request, so that an older fade can tell that it is outdated.</summary>
    private int requests;

    public SoundController() => masterMusicVolume = musicPlayer.Volume;

    public static bool SfxEnable => PlayerSwitches.IsOnSFX;

    public static bool MusicEnable => PlayerSwitches.IsOnMusic;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>Null until it is loaded.</summary>
    public SoundData? SoundData { get; private set; }

    public bool IsReady => SoundData != null;

    /// <summary>The clip that was started last.</summary>
    public SoundClip? Music => musicPlayer.Clip;

    private float ThemeVolume => masterMusicVolume * lastVolumeMusic;

    /// <summary>Loads the list of sounds and reports the progress, from 0 to 1, once a frame.</summary>
    public async Task LoadResource(Action<float>? progress = null)
    {
        AssetRequest<SoundData> request = Host.Current.Create<AddressableAssetLoader>().LoadAsync<SoundData>(SoundData.ADDRESS);

        while (!request.IsDone)
        {
            progress?.Invoke(request.Progress);
            await NextFrame();
        }

        SoundData = request.Result;
    }

    public void PlayOneShot(SoundClip? clip, float volume) => PlayOneShot(sfxPlayer, clip, volume);

    public void PlayOneShot(string address, float volume) => PlayOneShot(Sounds.Find(address), volume);

    public void PlayOneShot(SoundSource source, SoundClip? clip, float volume)
    {
        if (SfxEnable)
            source.PlayOneShot(clip, volume);
    }

    /// <summary>Sets the source's clip, and plays it if the player has sound effects on.</summary>
    public void Play(SoundSource source, SoundClip? clip, bool isLooping)
    {
        source.Clip = clip;
        source.IsLooping = isLooping;

        if (SfxEnable)
            source.Play();
    }

    public void Stop(SoundSource source) => source.Stop();

    public void PlayClickSFX()
    {
        if (SoundData != null)
            PlayOneShot(SoundData.Random(SoundData.ClickSFXs), 1);
    }

    /// <summary>Changes the theme at once. While music is off, the theme is stored and starts when music is turned on.</summary>
    public void PlayMusic(SoundClip? clip, float volume)
    {
        requests++;

        if (clip == musicPlayer.Clip)
            return;

        lastVolumeMusic = volume;
        musicPlayer.Clip = clip;
        UpdateMusic();
    }

    /// <summary>Fades from the old theme to the new one. A newer request cancels the fade.</summary>
    public void ChangeMusic(SoundClip? clip, float volume)
    {
        Run(Change());

        async Task Change()
        {
            int request = ++requests;
            await FadeOutMusic();

            if (request != requests)
                return;

            PlayMusic(clip, volume);
            lastVolumeMusic = volume;
            musicPlayer.Volume = 0;
            await FadeInMusic();
        }
    }

    public void StopMusic()
    {
        requests++;
        musicPlayer.Clip = null;
    }

    /// <summary>Applies the player's music switch.</summary>
    public void UpdateMusic()
    {
        if (!MusicEnable)
        {
            musicPlayer.Stop();
            return;
        }

        if (musicPlayer.IsPlaying || musicPlayer.IsPaused)
            return;

        musicPlayer.StopFade();
        musicPlayer.Volume = ThemeVolume;
        musicPlayer.Play();
    }

    /// <summary>Fades out and pauses the music until <see cref="ContinueMusic"/>.</summary>
    public void PauseMusic()
    {
        if (musicPlayer.IsPlaying)
            Run(Pause());
        else if (musicPlayer.IsPaused)
            musicPlayer.StopFade();

        async Task Pause()
        {
            if (await musicPlayer.Fade(0, PauseSeconds))
                musicPlayer.Pause();
        }
    }

    public void ContinueMusic()
    {
        if (musicPlayer.IsPaused)
            musicPlayer.Resume();
        Run(musicPlayer.Fade(ThemeVolume, PauseSeconds));
    }

    public Task FadeOutMusic() => FadeMusic(0);

    public Task FadeInMusic() => FadeMusic(ThemeVolume);

    protected override void OnCreated()
    {
        // Music and button sounds keep playing while a battle is paused.
        Object.Add(new SceneObject("Players") { LivesOn = TimeKind.Real, Components = [sfxPlayer, musicPlayer] });
        UpdateEffects();
        Listen(EventKey.LoadedSaveData, FollowSave);
        Listen(EventKey.SaveReloaded, FollowSave);
        Listen(EventKey.SettingsChange, setting =>
        {
            if (setting == ESettingButton.Sound)
                UpdateEffects();
        });
    }

    private void FollowSave()
    {
        UpdateEffects();
        UpdateMusic();
    }

    private static void UpdateEffects() => Sounds.Effects.IsOn = SfxEnable;

    private Task FadeMusic(float volume) => MusicEnable ? musicPlayer.Fade(volume, FadeSeconds) : Task.CompletedTask;
}
