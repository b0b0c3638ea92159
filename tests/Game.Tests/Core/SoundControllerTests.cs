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
        sound.Run(sound.LoadResource());
        host.Run(0.1);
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

        sound.PlayMusic(music.Clip, 0.1f);
        Assert.Equal(1, music.Volume);
    }

    [Fact]
    public void The_battle_theme_comes_up_when_the_old_one_has_faded_away()
    {
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();

        host.Run(0.2);
        Assert.Equal("Music/Home", music.Clip?.Name);
        Assert.InRange(music.Volume, 0.1f, 0.5f);

        host.Run(0.7);
        Assert.StartsWith("Music/Battle", music.Clip?.Name);
        Assert.Equal(0.3f, music.Volume, 0.001f);
    }

    [Theory]
    [InlineData("boss", "Music/Boss")]
    [InlineData("stop", null)]
    public void The_newest_wish_wins_over_a_change_under_way(string wish, string? name)
    {
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();
        host.Run(0.1);

        if (wish == "boss")
            sound.SoundData.PlayBossTheme();
        else
            sound.StopMusic();

        host.Run(1);
        Assert.Equal(name, music.Clip?.Name.TrimEnd('2', '3'));
        Assert.Equal(name != null, music.IsPlaying);
    }

    [Fact]
    public void Music_that_is_turned_on_later_plays_what_was_wanted_last()
    {
        switches.IsOnMusic = false;
        sound.SoundData!.PlayMenuTheme();
        sound.SoundData.PlayGameTheme();
        host.Run(1);
        Assert.False(music.IsPlaying);

        switches.IsOnMusic = true;
        sound.UpdateMusic();
        Assert.Equal((true, 0.3f, true), (sound.SoundData.GameThemes.Contains(music.Clip!), music.Volume, music.IsPlaying));

        switches.IsOnMusic = false;
        DataManager.Save.General.Save();
        sound.UpdateMusic();
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void A_pause_fades_and_goes_on_where_it_stopped()
    {
        sound.PauseMusic();
        sound.SoundData!.PlayMenuTheme();
        sound.PauseMusic();
        host.Run(1.1);
        Assert.Equal((0, true), (music.Volume, music.IsPaused));

        sound.ContinueMusic();
        host.Run(0.9);
        Assert.True(music.IsPaused);
        host.Run(0.2);
        Assert.Equal((0.6f, true), (music.Volume, music.IsPlaying));
    }

    [Fact]
    public void With_effects_off_a_source_only_takes_its_clip()
    {
        SoundSource chest = Scenes.Current.Add(new SceneObject("chest")).Add(new SoundSource());
        SoundClip clip = Sounds.Find("Show/ChestLoop")!;

        switches.IsOnSFX = false;
        sound.Play(chest, clip, isLooping: true);
        Assert.Equal((clip, true, false), (chest.Clip, chest.IsLooping, chest.IsPlaying));

        switches.IsOnSFX = true;
        sound.Play(chest, clip, isLooping: true);
        Assert.True(chest.IsPlaying);
    }

    [Fact]
    public void A_second_controller_gives_way()
    {
        SceneObject second = Scenes.Current.Add(new SceneObject("second") { Components = [new SoundController()] });
        host.Run(0.1);

        Assert.False(second.IsAlive);
        Assert.Same(sound, SoundController.Instance);
    }

    [Fact]
    public void An_object_for_one_sound_hides_when_it_is_over()
    {
        ObjectSoundHandler handler = new() { WillAutoDeactivate = true };
        SceneObject bang = Scenes.Current.Add(new SceneObject("bang") { Components = [handler] });
        SoundClip clip = Sounds.Find("Hit/Explosion")!;

        switches.IsOnSFX = false;
        handler.PlayOneShot(clip, 1);
        host.Run(clip.Seconds + 0.1);
        Assert.True(bang.IsActive);

        switches.IsOnSFX = true;
        handler.PlayOneShot(clip, 1);
        host.Run(clip.Seconds - 0.1);
        Assert.True(bang.IsActive);
        host.Run(0.2);
        Assert.False(bang.IsActive);
    }
}
