/*
 * Checks the reading of sound recipes, the loudness and repeatability of what they render, and the
 * sounds of the game itself. The recipes are short texts handed to RecipeBook.Read together with a
 * file name, which turns up again in reported problems. Music is the common head of the music
 * recipes; tests append tracks, a tempo or sections to it.
 */
using Content;
using Content.Sound;

namespace Tests;

public class RecipeTests
{
    private const string Music = "kind music -18\ninstrument Tone\n  sine n\n  held 0.01 1 1 0.1\nmusic M music\n  track tune Tone\n";

    [Theory]
    [InlineData("kind ui -20\nsound A ui\n  sinus 440", 3, "unknown word 'sinus'")]
    [InlineData("kind ui -20\nsound A ui\n  sine 440>220", 3, "'440>220' is no value")]
    [InlineData("kind ui -20\nsound A ui\n  sine 440\n  env 0.1", 4, "needs 2 more words")]
    [InlineData("sound A nothing\n  sine 440", 1, "no kind 'nothing'")]
    [InlineData("kind ui -20\nsound A ui\n  sine 1\nsound A ui\n  sine 1", 4, "already a 'A'")]
    [InlineData(Music + "  section a 2\n    tune | C4 | H4 |\n  order a", 8, "'H4' is no note")]
    [InlineData(Music + "  section a 3\n    tune | C4 | D4 |\n  order a", 8, "2 bars do not fill 3")]
    [InlineData(Music + "  section a 1\n    chords | Xm7 |\n    tune | 1 |\n  order a", 8, "'Xm7' is no chord")]
    public void Error_in_a_recipe_has_its_line_number(string recipe, int line, string message)
    {
        BrokenContentException broken = Assert.Throws<BrokenContentException>(() => RecipeBook.Read([("a.txt", recipe)]));

        // One mistake must give one problem, without others following from it.
        Problem problem = Assert.Single(broken.Problems);
        Assert.Equal(("a.txt", line), (problem.File, problem.Line));
        Assert.Contains(message, problem.Message);
    }

    [Fact]
    public void The_same_recipe_always_sounds_the_same_and_as_loud_as_its_kind()
    {
        const string Recipe = "kind ui -27\nsound A ui\n  noise pink\n  bandpass 900>300@0.1 2\n  env 0.01 0.3\n  room 0.4 0.3";

        // Both renderings come from a separate reading, and the samples must be equal to the last
        // bit. The noise may therefore not depend on chance or on what was rendered before.
        float[][] once = RecipeBook.Read([("a.txt", Recipe)])[0].Render().Channels;
        float[][] again = RecipeBook.Read([("a.txt", Recipe)])[0].Render().Channels;

        Assert.Equal(once[0], again[0]);
        // The kind asks for -27, and the result may be off by half a unit.
        Assert.Equal(-27, LoudnessMeter.Moment(once), 0.5f);
    }

    /// <summary>The reference that the standard itself gives: a full sine of 997 Hz on one side.</summary>
    [Fact]
    public void Loudness_matches_the_reference_values()
    {
        // The phase is counted in turns and cut to its fraction, which keeps the argument of the
        // sine within one turn. The other side stays silent.
        float[] sine = [.. Enumerable.Range(0, 5 * 44100).Select(static i => MathF.Sin(MathF.Tau * (997f * i / 44100 % 1)))];

        Assert.Equal(-3.01f, LoudnessMeter.Lasting(sine, new float[sine.Length]), 0.05f);
    }

    [Fact]
    public void All_sounds_of_the_game_meet_the_rules_of_their_kind()
    {
        Workspace workspace = Workspace.Find();
        SoundMeasure[] sounds = SoundMeasure.All(workspace, RecipeBook.Read(workspace));

        // Assert.All passes on an empty list, so finding no sounds at all has to fail here.
        Assert.NotEmpty(sounds);
        Assert.All(sounds, static sound => Assert.True(
            sound.IsInLine,
            $"{sound.Entry.Name}: {sound.Loudness:0.0} LUFS, peak {sound.Peak:0.0}, seam {sound.Seam:0.0}, end {sound.End:0.0}, lost {sound.Lost:0.0}"));
    }

    [Fact]
    public void A_tune_under_its_accompaniment_is_reported()
    {
        // The chord track plays on the same instrument as the tune but 6 dB louder, which is
        // enough for the tune to count as covered.
        const string Recipe = "  track chord Tone +6dB\n  section a 1\n    chords | C |\n    tune | C4 E4 |\n    chord | c |\n  order a";

        Assert.Single(((MusicRecipe)RecipeBook.Read([("a.txt", Music + Recipe)])[0]).CoveredTunes());
    }

    [Fact]
    public void Notes_continue_across_the_loop_point()
    {
        // At tempo 240 a beat lasts 0.25 s and the bar of four 1 s, or 44100 samples. The note
        // fills the last beat, and its end has to run on into the beginning.
        const string Recipe = Music + "  tempo 240\n  section a 1\n    tune | . . . C4 |\n  order a";

        float[] left = RecipeBook.Read([("a.txt", Recipe)])[0].Render().Channels[0];

        Assert.Equal(44100, left.Length);
        // The bar opens with rests, so anything heard in the first 2000 samples, about 45 ms, is
        // the tail of the note from the end of the loop.
        Assert.True(left[..2000].Max() > 0.02f);
    }
}
