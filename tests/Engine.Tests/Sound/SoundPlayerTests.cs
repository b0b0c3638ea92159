/*
 * Tests the sound player against a Card that stands in for the sound device. Two clocks run
 * independently: host.Run and host.Frame advance the game, and card.Hear pulls samples as a real
 * device would, so a test must move both where both matter. The clips hold one steady level of
 * 0.5, so the average that Hear returns is that level times the volume. Tests that need output
 * call Listen first, which waits until the card is in use.
 */
using Engine;

namespace Tests;

public sealed class SoundPlayerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Host host = new();
    private readonly Card card = new();
    private readonly SoundClip tone, music;

    public SoundPlayerTests()
    {
        // Tone lasts 22050 / 44100 = 0.5 s. Music is stereo and lasts about 0.23 s, so it loops
        // several times within a second.
        tone = Make("Tone", 1, 22050);
        music = Make("Music", 2, 10_000);
    }

    public void Dispose()
    {
        // The host goes first, because the folder holds the files that its clips are read from.
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Sound_plays_to_its_end()
    {
        Listen();
        Playing playing = host.Sound.Play(tone, host.Sound.Effects, 0.5f, loops: false);

        Assert.Equal(0.25f, card.Hear(0.1f), 0.01f);
        host.Run(0.52);
        // With the 0.1 s heard before, the card has now taken 0.55 s, more than the clip's 0.5 s.
        card.Hear(0.45f);

        Assert.False(playing.IsPlaying);
        Assert.Equal(0, card.Hear(0.1f));
    }

    [Fact]
    public void An_effect_played_again_starts_anew_without_garbage()
    {
        Listen();
        long garbage = 0;

        for (int i = 0; i < 3; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            host.Sound.PlayOnce(tone, host.Sound.Effects, 0.5f);
            // Overwritten in each round, so what the first plays allocate is forgiven and the last
            // one counts.
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;

            Assert.Equal(0.25f, card.Hear(0.45f), 0.01f);
            host.Run(0.52);
        }

        Assert.Equal(0, garbage);
    }

    [Fact]
    public void Without_a_card_sounds_end_at_the_same_time()
    {
        Playing playing = host.Sound.Play(tone, host.Sound.Effects, 1, loops: false);

        // Nothing asks for samples here, so the game's clock alone ends the sound: it still plays
        // at 0.48 s and is over at 0.52 s.
        host.Run(0.48);
        Assert.True(playing.IsPlaying);
        host.Run(0.04);
        Assert.False(playing.IsPlaying);
    }

    [Fact]
    public void Music_loops_without_a_gap()
    {
        Listen();
        host.Sound.Play(music, host.Sound.Music, 1, loops: true);
        // The clip is loaded in the background, and silence before it is ready would look like a
        // gap.
        Assert.True(SpinWait.SpinUntil(() => music.IsLoaded, 60_000));

        Assert.InRange(card.Hear(1), 0.48f, 0.52f);
        // The average could hide a short gap; the lowest sample cannot.
        Assert.True(card.Lowest > 0.4f, $"{card.Lowest}");
    }

    [Fact]
    public void Source_stops_with_its_object_and_pauses_with_its_clock()
    {
        Listen();
        SceneObject saw = new("saw") { Components = [new SoundSource { Clip = tone, IsLooping = true, PlaysAtOnce = true }] };
        Scenes.Current.Add(saw);
        host.Frame();
        Assert.True(card.Hear(0.1f) > 0.4f);

        using (Pause.Hold())
        {
            host.Frame();
            // The first tenth of a second after a change is thrown away, as the sound may still be
            // fading. The next one must be fully silent.
            card.Hear(0.1f);
            Assert.Equal(0, card.Hear(0.1f));
        }

        host.Frame();
        card.Hear(0.1f);
        Assert.True(card.Hear(0.1f) > 0.4f);

        saw.Destroy();
        card.Hear(0.1f);
        Assert.Equal(0, card.Hear(0.1f));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.6, false)]
    public void After_a_hold_only_loops_and_the_newest_effects_are_heard(double secondsOfHold, bool isHeard)
    {
        Listen();
        Playing loop = host.Sound.Play(tone, host.Sound.Effects, 0.5f, loops: true);
        card.Hear(0.1f);
        using (host.Sound.Hold())
        {
            host.Sound.PlayOnce(tone, host.Sound.Effects, 0.5f);
            Assert.Equal(0, card.Hear(0.1f), 0.05f);
            Wait(secondsOfHold);
        }

        // The loop and the effect give 0.25 each. After a hold of 0.6 s the effect of 0.5 s is out
        // of date and the loop is left alone.
        Assert.Equal(isHeard ? 0.5f : 0.25f, card.Hear(0.1f), 0.05f);
        loop.Stop();
        card.Hear(0.1f);
        // By now at most 0.3 s of the effect have been taken, so it can still be heard if it
        // survived the hold.
        Assert.Equal(isHeard ? 0.25f : 0, card.Hear(0.1f), 0.05f);

        void Wait(double seconds)
        {
            // Moves both clocks by the same time. For 0 seconds the card takes nothing.
            card.Hear((float)seconds);
            host.Run(seconds);
        }
    }

    [Fact]
    public void A_fade_reaches_its_volume_even_if_its_source_is_disabled()
    {
        SoundSource source = Scenes.Current.Add(new SceneObject()).Add(new SoundSource { Volume = 0.2f });
        source.Run(source.Fade(1, 1));
        host.Run(0.5);

        // The fade is half done at this point. Disabling the source has to set the final volume at
        // once instead of leaving it in between.
        source.IsOn = false;

        Assert.Equal(1, source.Volume);
    }

    [Fact]
    public void Missing_sound_file_is_silent_and_logged_once()
    {
        Listen();
        // The entry is a copy under another name, for which no file has been written.
        SoundClip gone = new(tone.Entry with { Name = "Gone" }, folder);

        host.Sound.Play(gone, host.Sound.Effects, 1, loops: false);
        host.Run(0.1);
        host.Sound.Play(gone, host.Sound.Effects, 1, loops: false);

        Assert.Equal(0, card.Hear(0.1f));
        Assert.Single(host.Log.Lines, static line => line.Text.Contains("Gone"));
    }

    [Fact]
    public void Many_simultaneous_sounds_do_not_clip()
    {
        Listen();
        int playing = 0;

        for (int i = 0; i < 50; i++)
        {
            playing += host.Sound.Play(tone, host.Sound.Effects, 1, loops: false).IsPlaying ? 1 : 0;
            host.Sound.Play(music, host.Sound.Effects, 1, loops: true);
        }

        // Of fifty plays of the same effect within one frame, one is accepted and the others come
        // back as not playing.
        Assert.Equal(1, playing);
        card.Hear(0.2f);
        // The many loops would add up to far more than 1, so the mix has to be held below full
        // scale without becoming too quiet.
        Assert.InRange(card.Highest, 0.5f, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lost_sound_card_is_logged_once_and_reopened(bool keepsAsking)
    {
        Listen();

        if (keepsAsking)
            host.Sound.NoteLostDevice();

        // The card is started beside the frames, so how many frames that takes depends on the machine.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Covers two ways to lose a card: it still asks for samples but is reported as lost,
            // or it silently stops asking, since Hear(0) pulls nothing.
            card.Hear(keepsAsking ? 0.01f : 0);
            host.Frame();
            // Listen caused the first start, so a second one means that the card was opened again.
            return card.Starts > 1;
        }, TimeSpan.FromSeconds(60)));

        Assert.Single(host.Log.Lines, static line => line.Text.Contains("fallen silent"));
    }

    [Fact]
    public void Missing_sound_card_is_tried_a_few_times_and_then_awaited()
    {
        // Has to match the number of starts after which the player gives up on a card that was not
        // heard yet.
        const int few = 3;
        host.Sound.Use(card);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The card accepts each start but no samples are pulled from it, so it is never heard.
            host.Run(1);
            return card.Starts == few;
        }, TimeSpan.FromSeconds(60)));

        host.Run(600);
        Assert.Equal(few, card.Starts);

        Assert.True(SpinWait.SpinUntil(() =>
        {
            host.Run(2);
            // News of a device is what sets off another try after the player has given up.
            host.Sound.NoteDevice();
            return card.Starts > few;
        }, TimeSpan.FromSeconds(60)));
    }

    [Fact]
    public void Lost_sound_card_is_asked_for_again_for_as_long_as_the_game_runs()
    {
        Listen();
        host.Sound.NoteLostDevice();

        Assert.True(SpinWait.SpinUntil(() =>
        {
            host.Run(60);
            // More than the three tries a card gets that was never heard: one that has worked
            // before is not given up.
            return card.Starts > 5;
        }, TimeSpan.FromSeconds(60)));
    }

    private void Listen()
    {
        host.Sound.Use(card);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The player needs both the card asking for samples and frames going by before it
            // counts as heard.
            card.Hear(0.01f);
            host.Frame();
            return host.Sound.IsHeard;
        }, 30000));
    }

    private SoundClip Make(string name, int channels, int length)
    {
        SoundEntry entry = new(name, "test", channels, length, false, 0, "");
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        // 16384 is half of the 16-bit range, so it is heard as 0.5.
        short[] steady = [.. Enumerable.Repeat((short)16384, length)];
        SampleFile.Write(entry.File(folder), [.. Enumerable.Repeat(steady, channels)]);
        return new SoundClip(entry, folder);
    }

    private sealed class Card : ISoundDevice
    {
        /// <summary>
        /// Does nothing until the card is started, so that Hear gives silence before that.
        /// </summary>
        private FillSamples fill = static _ => { };

        public int Starts { get; private set; }
        public float Lowest { get; private set; }
        public float Highest { get; private set; }

        public bool Start(FillSamples fill)
        {
            this.fill = fill;
            Starts++;
            return true;
        }

        /// <summary>Takes so many seconds and returns how loud they are on average.</summary>
        public float Hear(float seconds)
        {
            // Holds 441 samples for each of two channels, which is 0.01 s at 44100 Hz. Hear
            // therefore works in hundredths of a second and drops any remainder.
            float[] samples = new float[882];
            double sum = 0;
            int rounds = (int)(seconds * 100);
            (Lowest, Highest) = (1, 0);

            for (int i = 0; i < rounds; i++)
            {
                fill(samples);
                sum += samples.Average();
                Lowest = MathF.Min(Lowest, samples.Min());
                Highest = MathF.Max(Highest, samples.Max());
            }

            // With no rounds this is 0 / 0 and gives NaN, so callers that pass 0 seconds must
            // ignore the result.
            return (float)(sum / rounds);
        }

        public void Dispose()
        {
        }
    }
}
