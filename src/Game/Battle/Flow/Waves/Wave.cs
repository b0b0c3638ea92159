namespace Game.Battle;

/// <summary>The time limit of one wave. It reports each second that is left, and can be paused.</summary>
/// <param name="seconds">Null for a wave without a limit.</param>
internal sealed class Wave(int? seconds)
{
    private int? left = seconds;
    private double nextSecond = Clock.Now;
    private bool isHeld;

    public bool IsTimedOut { get; private set; }

    /// <summary>Call it in each frame.</summary>
    public void Tick(bool isPaused)
    {
        if (left == null)
            return;

        if (!isHeld && Clock.Now >= nextSecond)
        {
            IsTimedOut = left <= 0;
            if (IsTimedOut)
                return;

            left--;
            Messenger.Broadcast(EventKey.WaveCountDown, left.Value);
            isHeld = true;
        }

        if (isHeld && !isPaused)
            (isHeld, nextSecond) = (false, Clock.Now + 1);
    }
}
