/*
 * Replays a fixed table of key presses into the host's input, finding the entries whose start or
 * end lies between the previous frame's time and this one's; the clock only grows, so the script
 * plays once.
 */
using Engine;

namespace Viewer;

/// <summary>Presses keys as a player would: runs to and fro, jumps up and drops down.</summary>
internal sealed class RangePlayer : Component
{
    private static readonly (float At, Key Key, float For)[] Script =
    [
        (0.6f, Key.D, 1.5f), (1.3f, Key.Space, 0.3f), (2.3f, Key.Space, 0.3f), (2.7f, Key.Space, 0.3f),
        (2.6f, Key.D, 0.7f), (3.9f, Key.A, 0.8f), (5, Key.S, 0.1f), (5.7f, Key.D, 1.6f),
        (6, Key.Space, 0.3f), (6.35f, Key.Space, 0.2f), (7.6f, Key.A, 1.4f), (8, Key.Space, 0.08f), (9, Key.D, 1),
    ];

    private float time;

    protected override void OnUpdate(float delta)
    {
        float before = time;
        time += delta;
        InputState input = Host.Current.Input;

        foreach ((float at, Key key, float seconds) in Script)
        {
            // An open lower and closed upper bound puts each press in a single frame, whatever the
            // frame length, so the entries need no order.
            if (before <= at && time > at)
                input.Press(key);
            if (before <= at + seconds && time > at + seconds)
                input.Release(key);
        }
    }
}
