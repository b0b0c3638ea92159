/*
 * Builds the small Figure that the clip tests play on. Its four parts form a tree by name, from
 * the root over body and arm to the hand, with a fist that can replace the hand. Each figure gets
 * newly made sprites; only the page is shared, and its picture does not matter here.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A body with an arm, and a hand with a muzzle on the arm.</summary>
internal static class Doll
{
    private static readonly AtlasPage Page = new() { Number = 0, Group = "test", Width = 64, Height = 64 };

    public static Figure Create(params Clip[] clips) => new(new Skeleton("doll", Parts, clips: clips)
    {
        Aim = new Aim { Turns = [("arm", 1)] },
    });

    /// <summary>
    /// Has neither clips nor an Aim, unlike the figure from Create.
    /// </summary>
    public static Figure CreateWithHabit(Clip habit) => new(new Skeleton("doll", Parts) { Habit = habit });

    /// <summary>Writes down each clip that starts, completes or is interrupted, and each event.</summary>
    public static Figure CreateWithDiary(List<string> diary, params Clip[] clips)
    {
        Figure figure = Create(clips);
        // Subscribed before the caller gets the figure, so even its first clip is written down.
        // The marks keep clips apart from events, which are written bare.
        figure.ClipStarted += entry => diary.Add($"+{entry.Name}");
        figure.ClipCompleted += entry => diary.Add($"!{entry.Name}");
        figure.ClipInterrupted += entry => diary.Add($"-{entry.Name}");
        figure.EventRaised += (_, name) => diary.Add(name);
        return figure;
    }

    /// <summary>
    /// A part may name a parent that comes later, as the arm does. Hand and fist share parent and
    /// joint, so one fits in place of the other.
    /// </summary>
    private static Sprite[] Parts =>
    [
        Part("arm", "body", new(0, -100)),
        Part("body", "root", new(0, -50)),
        Part("hand", "arm", new(50, -100), muzzle: new(100, -100)),
        Part("fist", "arm", new(50, -100), instead: "hand"),
    ];

    private static Sprite Part(string name, string parent, Vector2 joint, string? instead = null, Vector2? muzzle = null)
    {
        // Each part has the root at zero; only the hand also gets a muzzle, 50 units beyond its
        // joint.
        var points = new Dictionary<string, Vector2> { ["root"] = Vector2.Zero };

        if (muzzle is { } at)
            points.Add("muzzle", at);

        return new Sprite($"doll/{name}", Page, 0, 0, 10, 10, 1) { Pivot = joint, Parent = parent, Instead = instead, Points = points };
    }
}
