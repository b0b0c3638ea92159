namespace Engine;

/// <summary>Time for what repeats itself, such as the waves and turns of pictures.</summary>
public static class Periods
{
    /// <summary>The common period of all sines whose speed, in radians per second, has at most one decimal.</summary>
    public const double Waves = 20 * Math.PI;

    extension(double time)
    {
        /// <summary>
        /// The part since the last full period, from 0 to the period. Only this part fits into a float: in a game that has been
        /// open for days, the time itself would be rounded to visible steps.
        /// </summary>
        public float Within(double period)
        {
            double rest = time % period;
            return (float)(rest < 0 ? rest + period : rest);
        }
    }
}
