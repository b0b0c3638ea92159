namespace Game.Core;

/// <summary>Pauses, slows down and resumes the battle.</summary>
public static class TimeControl
{
    /// <summary>Reports the new speed. It is 0 while the battle is paused.</summary>
    public static event Action<float> OnTimeChanged
    {
        add => Held.Changed += value;
        remove => Held.Changed -= value;
    }

    private static Holder Held => Host.Current.GetOrAdd<Holder>();

    /// <summary>Slows the battle down by the given factor.</summary>
    public static void SetBulletTime(float ratio) => Held.Set(1 / ratio);

    public static void Freeze() => Held.Set(0);

    public static void Continue() => Held.Set(1);

    private sealed class Holder
    {
        private IDisposable? pause;

        public event Action<float>? Changed;

        public void Set(float speed)
        {
            pause?.Dispose();
            pause = speed == 0 ? Pause.Hold() : null;

            if (speed > 0)
                GameTime.TIME_SCALE = speed;

            Changed?.Invoke(speed);
        }
    }
}
