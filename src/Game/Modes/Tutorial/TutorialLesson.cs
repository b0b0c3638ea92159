using Game.Battle;

namespace Game.Modes;

/// <summary>One of the eight prompts of the tutorial battle.</summary>
/// <param name="Name">As maps name it.</param>
/// <param name="Event">Starts it.</param>
public sealed record TutorialLesson(string Name, EventKey Event, EGesture Gesture = EGesture.None)
{
    public static readonly TutorialLesson Move = new("TutMove", EventKey.TutMove, EGesture.Sideways);
    public static readonly TutorialLesson Run = new("TutRun", EventKey.TutRun);
    public static readonly TutorialLesson Jump = new("TutJump", EventKey.TutJump, EGesture.Tap);
    public static readonly TutorialLesson HoldJump = new("TutHoldJump", EventKey.TutHoldJump, EGesture.Hold);
    public static readonly TutorialLesson Shoot = new("TutShoot", EventKey.TutShoot);
    public static readonly TutorialLesson JumpPlatform = new("TutJumpPlatform", EventKey.TutJumpPlatform, EGesture.Hold);
    public static readonly TutorialLesson Descend = new("TutDescend", EventKey.TutDescend, EGesture.Down);
    public static readonly TutorialLesson DoubleJump = new("TutDoubleJump", EventKey.TutDoubleJump, EGesture.Twice);

    public static IReadOnlyList<TutorialLesson> All { get; } = [Move, Run, Jump, HoldJump, Shoot, JumpPlatform, Descend, DoubleJump];

    /// <summary>The keys of its line for a player at the keyboard, and for one with a mouse or a finger.</summary>
    public string Text { get; } = $"Tutorial/{Name}";

    /// <inheritdoc cref="Text"/>
    public string PointerText { get; } = $"Tutorial/{Name}_Pointer";

    public EHandTut? Hand => Gesture switch
    {
        EGesture.None => null,
        EGesture.Sideways or EGesture.Down => EHandTut.MovePad,
        _ => EHandTut.JumpButton,
    };

    /// <summary>The move that the player knows from then on.</summary>
    public ELeg? Teaches => Gesture switch
    {
        EGesture.Sideways => ELeg.Walk,
        EGesture.Tap or EGesture.Hold => ELeg.Jump,
        EGesture.Down => ELeg.Drop,
        EGesture.Twice => ELeg.DoubleJump,
        _ => null,
    };

    public static TutorialLesson? Find(string name) => All.FirstOrDefault(lesson => lesson.Name == name);
}
