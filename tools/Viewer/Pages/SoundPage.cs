/*
 * Draws the outline of a recorded sound, with a line that follows the playback, and plays the
 * sound repeatedly. The page looks up the name in the sound index and hands the entry to a
 * graphic, which reads the samples and reduces them to columns once, when it is created. From then
 * on a single clock decides both where the line stands and when the sound starts again.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>The shape of a sound, which is played again and again.</summary>
internal sealed class SoundPage : Page
{
    public override string Address => "Sound/Gun/RifleGun";
    public override string Shows => "the shape of a sound or of music, and plays it";

    public override void Build(SceneObject root, string address)
    {
        string name = RestOf(address);
        AddGround(root, TextStyle.Ink);

        // An unknown name leaves only the ground and a warning in the log.
        if (SoundIndex.Read(ContentFolder.Path).FirstOrDefault(entry => entry.Name == name) is not { } entry)
        {
            Logger.LogWarning($"There is no sound \"{name}\".");
            return;
        }

        root.Add(new SceneObject { Components = [new Wave(entry)] });

        TextGraphic title = new() { Style = TextStyle.Title };
        // The length counts samples at 44100 per second, so 66150 gives "1.50 s".
        title.Set($"{name}, {entry.Length / 44100f:0.00} s");
        root.Add(new SceneObject { LocalPosition = new Vector2(0, 4.5f), Components = [title] });
    }

    private sealed class Wave(SoundEntry entry) : ViewGraphic
    {
        private const int Columns = 600;
        private const float Width = 18;
        private const float PauseSeconds = 0.4f;

        private readonly Vector2[][] channels =
            [.. SampleFile.Read(entry.File(ContentFolder.Path), entry.Channels, entry.Length).Select(Outline)];
        private readonly SoundClip clip = Sounds.Find(entry.Name)!;
        private float time;

        protected override void OnStarted() => Sounds.Play(clip);

        protected override void OnAnimate(float delta)
        {
            time += delta;

            // A sound that loops starts again right at its end, any other after a pause of 0.4
            // seconds.
            if (time < clip.Seconds + (entry.Loops ? 0 : PauseSeconds))
                return;

            time = 0;
            Sounds.Play(clip);
        }

        public override void Draw(Batch batch)
        {
            // The channels share 7 units of height from the top down: two channels get 3.5 each,
            // with their middles at 1.75 and -1.75.
            float height = 7f / channels.Length;

            for (int i = 0; i < channels.Length; i++)
                Draw(batch, channels[i], 3.5f - height * (i + 0.5f), height);

            // Held at the right edge once the clip is over, so the line waits there during the
            // pause.
            float now = Width * (Math.Min(time / clip.Seconds, 1) - 0.5f);
            batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(now - 0.015f, -3.5f), new Vector2(now + 0.015f, 3.5f)), Color.White);
        }

        private static void Draw(Batch batch, Vector2[] outline, float middle, float height)
        {
            for (int i = 0; i < Columns; i++)
            {
                float left = Width * ((float)i / Columns - 0.5f);
                // Samples span 65536 values, so the loudest just fill the channel's height. The
                // extra 0.01 on both sides keeps silence visible as a thin line.
                Vector2 reach = outline[i] * height / 65536 + new Vector2(middle - 0.01f, middle + 0.01f);
                // Four fifths of the column's width are drawn, which leaves a gap between the
                // bars.
                Bounds column = new(new Vector2(left, reach.X), new Vector2(left + Width / Columns * 0.8f, reach.Y));
                batch.Rectangle(Matrix3x2.Identity, column, Color.Hex("2FC6B4"));
            }
        }

        /// <summary>The lowest and the highest sample of each column.</summary>
        private static Vector2[] Outline(short[] samples)
        {
            Vector2[] columns = new Vector2[Columns];

            for (int i = 0; i < samples.Length; i++)
            {
                // The product needs a long: with 600 columns an int would overflow after some 3.5
                // million samples, about 81 seconds. As i stays below the length, the index stays
                // below 600.
                ref Vector2 column = ref columns[(long)i * Columns / samples.Length];
                // Columns start at zero, so a bar reaches the middle line even if its samples all
                // lie on one side of it.
                column = new Vector2(MathF.Min(column.X, samples[i]), MathF.Max(column.Y, samples[i]));
            }

            return columns;
        }
    }
}
