using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// Recorded input with the duration of each frame, so that a whole level can be replayed with the same result.
/// Stored as text.
/// </summary>
public sealed class InputRecording
{
    private const string Lasts = "Lasts";
    private const string Ends = "Ends";

    private readonly List<(int Frame, InputEvent Event)> events = [];
    private readonly List<(int Frame, double Seconds)> lengths = [];
    private int frames;

    /// <summary>Records all input of a host from now on.</summary>
    public static InputRecording Of(Host host)
    {
        InputRecording recording = new();
        host.Add(FramePhase.Tick, "input recording", _ => recording.Add(host.Time.FrameSeconds, host.Input.Events));
        return recording;
    }

    /// <summary>Parses lines such as "12 PointerDown 0 640 360": frame, event, key or finger, position.</summary>
    public static InputRecording Parse(string text)
    {
        InputRecording recording = new();
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] cells = line.Split(' ');
            int frame = Integer(cells[0]);
            recording.frames = Math.Max(recording.frames, frame + 1);
            if (cells[1] == Lasts)
                recording.lengths.Add((frame, Number(cells[2])));
            else if (cells[1] != Ends)
                recording.events.Add((frame, new InputEvent(Enum.Parse<InputKind>(cells[1]), Integer(cells[2]), new Vector2((float)Number(cells[3]), (float)Number(cells[4])))));
        }

        return recording;
    }

    /// <summary>Feeds the recorded input to a host from its next frame on. The caller runs the frames.</summary>
    public void Play(Host host)
    {
        int start = host.Time.Frame;
        int next = 0;
        Report(host, 0, ref next);
        host.Add(FramePhase.End, "input replay", _ => Report(host, host.Time.Frame - start, ref next));
    }

    /// <summary>Runs all recorded frames on a host, each with its original duration.</summary>
    public void Replay(Host host)
    {
        double seconds = TimeKeeper.Step;
        for (int frame = 0, next = 0, length = 0; frame < frames; frame++)
        {
            if (length < lengths.Count && lengths[length].Frame == frame)
                seconds = lengths[length++].Seconds;

            Report(host, frame, ref next);
            host.Frame(seconds);
        }
    }

    public override string ToString()
    {
        StringBuilder text = new();
        foreach ((int frame, double seconds) in lengths)
            text.Append(CultureInfo.InvariantCulture, $"{frame} {Lasts} {seconds}\n");
        foreach ((int frame, InputEvent one) in events)
            text.Append(CultureInfo.InvariantCulture, $"{frame} {one.Kind} {one.Code} {one.At.X} {one.At.Y}\n");
        return text.Append(CultureInfo.InvariantCulture, $"{frames - 1} {Ends}\n").ToString();
    }

    private void Add(double seconds, IReadOnlyList<InputEvent> happened)
    {
        if (lengths.Count == 0 || lengths[^1].Seconds != seconds)
            lengths.Add((frames, seconds));
        foreach (InputEvent one in happened)
            events.Add((frames, one));
        frames++;
    }

    private void Report(Host host, int frame, ref int next)
    {
        for (; next < events.Count && events[next].Frame <= frame; next++)
            host.Input.Report(events[next].Event);
    }

    private static int Integer(string cell) => int.Parse(cell, CultureInfo.InvariantCulture);

    private static double Number(string cell) => double.Parse(cell, CultureInfo.InvariantCulture);
}
