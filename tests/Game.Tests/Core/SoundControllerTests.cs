/*
 * Drives the sound controller of a fully started game and watches the one source that plays music.
 * xUnit creates the class anew for each test, so each gets its own host, switches and loaded
 * sounds, and Dispose ends them. The tests change the saved switches or ask for themes, advance
 * the clock through the fades and then read clip, volume and state from the source.
 */
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class SoundControllerTests : IDisposable
{
    private readonly Host host = App.Startup.Start();
    private readonly GeneralSave switches;
    private readonly SoundController sound;
    private readonly SoundSource music;

    public SoundControllerTests()
    {
        switches = host.Get<GeneralSave>();
        sound = SoundController.Instance!;
        // Loading is a routine, so it needs the frames that follow before SoundData can be used.
        sound.Run(sound.LoadResource());
        host.Run(0.1);
        // Single throws unless exactly one music source exists below the controller.
        music = sound.Object.FindAllBelow<SoundSource>().Single(static source => source.IsMusic);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Themes_play_at_their_own_share_of_the_master_volume()
    {
        Assert.True(sound.IsReady);

        sound.SoundData!.PlayMenuTheme();
        Assert.Equal(("Music/Home", 0.6f, true), (music.Clip?.Name, music.Volume, music.IsPlaying));

        sound.SoundData.PlayBossTheme();
        Assert.StartsWith("Music/Boss", music.Clip?.Name);
        Assert.Equal(1, music.Volume);

        // The clip is already playing, so the request changes nothing and the volume stays at 1
        // instead of 0.1.
        sound.PlayMusic(music.Clip, 0.1f);
        Assert.Equal(1, music.Volume);
    }

    [Fact]
    public void Battle_theme_starts_after_the_old_one_has_faded_out()
    {
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();

        host.Run(0.2);
        // The menu theme is still heard while it fades from 0.6. The new clip is set only after
        // the fade, and has reached its 0.3 by 0.9 s.
        Assert.Equal("Music/Home", music.Clip?.Name);
        Assert.InRange(music.Volume, 0.1f, 0.5f);

        host.Run(0.7);
        Assert.Contains(music.Clip, sound.SoundData.GameThemesOf(1));
        Assert.Equal(0.3f, music.Volume, 0.001f);
    }

    [Theory]
    [InlineData("boss", "Music/Boss")]
    [InlineData("stop", null)]
    public void New_music_request_cancels_a_running_fade(string wish, string? name)
    {
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();
        host.Run(0.1);

        if (wish == "boss")
            sound.SoundData.PlayBossTheme();
        else
            sound.StopMusic();

        // Long enough for the cancelled fade to have finished. If it were still running, the
        // battle theme would replace the boss theme or break the silence.
        host.Run(1);
        // Boss themes come in numbered variants, so a 2 or 3 at the end is cut off before
        // comparing. After a stop there is no clip and both sides are null.
        Assert.Equal(name, music.Clip?.Name.TrimEnd('2', '3'));
        Assert.Equal(name != null, music.IsPlaying);
    }

    [Fact]
    public void Turning_music_on_plays_the_last_requested_theme()
    {
        switches.IsOnMusic = false;
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();
        host.Run(1);
        // With music off the requests are only remembered. UpdateMusic later starts the last one
        // at its full share, without a fade.
        Assert.False(music.IsPlaying);

        switches.IsOnMusic = true;
        sound.UpdateMusic();
        Assert.Equal((true, 0.3f, true), (sound.SoundData.GameThemesOf(1).Contains(music.Clip!), music.Volume, music.IsPlaying));

        switches.IsOnMusic = false;
        DataManager.Save.General.Save();
        sound.UpdateMusic();
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void The_switches_of_a_restored_save_take_effect_at_once()
    {
        sound.SoundData!.PlayMenuTheme();

        Assert.True(DataManager.Save.Restore(new Dictionary<string, string>
        {
            ["General"] = """{ "IsOnMusic": false, "IsOnSFX": false, "IsOnVibrate": false }""",
        }));

        // No UpdateMusic and no frame comes in between: restoring itself has to apply the three
        // switches.
        Assert.Equal((false, false, 0), (music.IsPlaying, Sounds.Effects.IsOn, Camera.Main.ShakeFactor));
    }

    [Fact]
    public void A_source_in_the_scene_follows_the_music_switch()
    {
        SoundSource band = new();
        Scenes.Current.Add(new SceneObject("band") { Components = [band, new MusicListener()] });
        Assert.False(band.IsMuted);

        switches.IsOnMusic = false;
        DataManager.Save.General.Save();
        // The switch is changed before the event, so the listener finds the new value when it is
        // told. The source is muted, not stopped.
        Messenger.Broadcast(EventKey.SettingsChange, ESettingButton.Music);
        Assert.True(band.IsMuted);
    }

    [Fact]
    public void Paused_music_fades_out_and_resumes_at_the_same_point()
    {
        // Nothing plays yet, and this early pause must not disturb the theme that is started next.
        sound.PauseMusic();
        sound.SoundData!.PlayMenuTheme();
        sound.PauseMusic();
        host.Run(1.1);
        Assert.Equal((0, true), (music.Volume, music.IsPaused));

        sound.ContinueMusic();
        host.Run(0.5);
        // Pauses in the middle of the fade-in. The pause must win, or the older fade would bring
        // the volume back up.
        sound.PauseMusic();
        host.Run(1.1);
        Assert.True(music.IsPaused);

        sound.ContinueMusic();
        host.Run(0.5);
        // After half of a fade of about one second the volume is near half of 0.6, so 0.3.
        Assert.True(music.IsPlaying && music.Volume is > 0.2f and < 0.4f, "The music is heard while it fades in.");
        host.Run(0.6);
        Assert.Equal((0.6f, true), (music.Volume, music.IsPlaying));
    }

    [Fact]
    public void With_effects_off_a_source_gets_its_clip_but_does_not_play()
    {
        SoundSource chest = Scenes.Current.Add(new SceneObject("chest")).Add(new SoundSource());
        SoundClip clip = Sounds.Find("Show/ChestLoop")!;

        switches.IsOnSFX = false;
        sound.Play(chest, clip, isLooping: true);
        // The source is fully prepared although it stays silent: the clip and the looping flag are
        // set all the same.
        Assert.Equal((clip, true, false), (chest.Clip, chest.IsLooping, chest.IsPlaying));

        switches.IsOnSFX = true;
        sound.Play(chest, clip, isLooping: true);
        Assert.True(chest.IsPlaying);
    }

    [Fact]
    public void Second_sound_controller_destroys_itself()
    {
        SceneObject second = Scenes.Current.Add(new SceneObject("second") { Components = [new SoundController()] });
        host.Run(0.1);

        // The newcomer takes its whole object with it, so nothing else should be placed on that
        // object.
        Assert.False(second.IsAlive);
        Assert.Same(sound, SoundController.Instance);
    }

    [Fact]
    public void Object_for_a_single_sound_deactivates_itself_afterwards()
    {
        ObjectSoundHandler handler = new() { WillAutoDeactivate = true };
        SceneObject bang = Scenes.Current.Add(new SceneObject("bang") { Components = [handler] });
        SoundClip clip = Sounds.Find("Hit/Explosion")!;

        switches.IsOnSFX = false;
        handler.PlayOneShot(clip, 1);
        host.Run(clip.Seconds + 0.1);
        // A sound that was not played starts no countdown, so the object stays active even after
        // the clip's length has passed.
        Assert.True(bang.IsActive);

        switches.IsOnSFX = true;
        handler.PlayOneShot(clip, 1);
        host.Run(clip.Seconds - 0.1);
        Assert.True(bang.IsActive);
        // Moves from 0.1 s before the end of the clip to 0.1 s after it.
        host.Run(0.2);
        Assert.False(bang.IsActive);
    }
}
