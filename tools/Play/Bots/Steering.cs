namespace Play;

/// <summary>What a bot wants to do with its keys in this frame.</summary>
/// <param name="Direction">-1 left, 1 right, 0 stands.</param>
/// <param name="Jump">The jump key is down.</param>
/// <param name="Drop">The down key is down.</param>
internal readonly record struct Steering(int Direction = 0, bool Jump = false, bool Drop = false);
