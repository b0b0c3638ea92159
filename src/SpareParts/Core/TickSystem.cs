namespace Game.Core;

/// <summary>
/// A countdown that calls back once a second. It ends with its owner. A countdown to a date stays correct after any
/// pause; a countdown of seconds pauses with the game.
/// </summary>
public sealed class TickSystem(Owner owner)
{
    private int run;
    private double pausedAt;
    private double pausedTime;
    private bool isPaused;

    /// <summary>The seconds left after the last tick.</summary>
    public long Remaining { get; private set; }

    private double RunningTime => (isPaused ? pausedAt : RealTime.Now) - pausedTime;

    /// <summary>Counts down to a UTC date.</summary>
    public void Start(DateTime end, Action<long>? tickAction, Action<long>? tickComplete = null)
    {
        DateTime start = UtcClock.Now;
        Begin((long)(end - start).TotalSeconds, () => (UtcClock.Now - start).TotalSeconds, tickAction, tickComplete);
    }

    /// <summary>Counts down from a number of seconds.</summary>
    public void Start(long time, Action<long>? tickAction, Action<long>? tickComplete = null)
    {
        double start = RealTime.Now;
        Begin(time, () => RunningTime - start, tickAction, tickComplete);
    }

    public void Pause()
    {
        if (isPaused)
            return;

        isPaused = true;
        pausedAt = RealTime.Now;
    }

    public void Resume()
    {
        if (!isPaused)
            return;

        isPaused = false;
        pausedTime += RealTime.Now - pausedAt;
    }

    /// <summary>Ends the countdown without a callback.</summary>
    public void Stop() => run++;

    private void Begin(long seconds, Func<double> elapsed, Action<long>? tick, Action<long>? complete)
    {
        Stop();
        isPaused = false;
        pausedTime = 0;
        owner.Run(Count(run, seconds, elapsed, tick, complete));
    }

    private async Task Count(int mine, long total, Func<double> elapsed, Action<long>? tick, Action<long>? complete)
    {
        long seconds = total;

        while (seconds > 0)
        {
            tick?.Invoke(seconds);
            Remaining = seconds - 1;

            double next = total - seconds + 1;
            await owner.Until(() => run != mine || (!isPaused && elapsed() >= next));

            if (run != mine)
                return;

            // After the device has slept, several seconds may have passed at once.
            seconds = Math.Max(total - (long)elapsed(), 0);
        }

        tick?.Invoke(seconds);

        if (run == mine)
            complete?.Invoke(seconds);
    }
}
