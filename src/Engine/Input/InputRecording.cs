/*
 * Copies the events of each host frame into a list, numbered by frame from 0, and feeds them back
 * at the same spacing. ToString and Parse carry the list as lines of frame, kind, code, x and y.
 * Modifiers are left out, since InputState works them out again from the held keys.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Input by frame, as text: recorded from a player, replayed in a test.</summary>
public sealed class InputRecording
{
    private readonly List<(int Frame, InputEvent Event)> events = [];
    private int next;

    /// <summary>Writes down all input of a host from now on.</summary>
    public static InputRecording Of(Host host)
    {
        InputRecording recording = new();
        // The next frame counts as 0: with Frame at 10 now, events seen in frame 11 are stored
        // under 0.
        int start = host.Time.Frame + 1;
        host.Add(FramePhase.Tick, "input recording", _ =>
        {
            foreach (InputEvent one in host.Input.Events)
                recording.events.Add((host.Time.Frame - start, one));
        });
        return recording;
    }

    public static InputRecording Parse(string text)
    {
        InputRecording recording = new();
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] cells = line.Split(' ');
            recording.events.Add((Whole(cells[0]), new InputEvent(Enum.Parse<InputKind>(cells[1]), Whole(cells[2]), new Vector2(Number(cells[3]), Number(cells[4])))));
        }

        return recording;
    }

    /// <summary>Reports the recorded input to a host again, from the next frame on.</summary>
    public void Play(Host host)
    {
        int start = host.Time.Frame;
        // Reported events wait in the queue until the next BeginFrame, so those of frame 0 go in
        // now, and those of frame 1 at the end of the next frame.
        Report(0);
        host.Add(FramePhase.End, "input replay", _ => Report(host.Time.Frame - start));

        void Report(int frame)
        {
            for (; next < events.Count && events[next].Frame <= frame; next++)
                host.Input.Report(events[next].Event);
        }
    }

    public override string ToString()
    {
        StringBuilder text = new();
        foreach ((int frame, InputEvent one) in events)
            text.Append(CultureInfo.InvariantCulture, $"{frame} {one.Kind} {one.Code} {one.At.X} {one.At.Y}\n");
        return text.ToString();
    }

    private static int Whole(string cell) => int.Parse(cell, CultureInfo.InvariantCulture);

    private static float Number(string cell) => float.Parse(cell, CultureInfo.InvariantCulture);
}
