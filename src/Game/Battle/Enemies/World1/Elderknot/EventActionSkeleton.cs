namespace Game.Battle;

/// <summary>Binds an event of the strum animation to an action.</summary>
public sealed record EventActionSkeleton(string EventKey, Action<Boss10GuitarStrumTask>? Action);
