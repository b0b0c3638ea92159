namespace Engine;

/// <summary>The formulas of the easing functions.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;
    private const int Flashes = 5;

    /// <summary>Returns the progress of the value for a progress of time. Both go from 0 to 1.</summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0)
            return 0;

        if (time >= 1)
            return 1;

        return ease switch
        {
            Ease.Linear => time,
            Ease.Flash => Flicker(time),
            _ => Curved(ease, time),
        };
    }

    /// <summary>Each family has one formula for "in". "Out" is its mirror image, and "in-out" combines one half of each.</summary>
    private static float Curved(Ease ease, float time)
    {
        int number = (int)ease - 1;
        Ease family = (Ease)(number / 3 * 3 + 1);

        return (number % 3) switch
        {
            0 => In(family, time, Overshoot),
            1 => 1 - In(family, 1 - time, Overshoot),
            _ when time < 0.5f => In(family, time * 2, Overshoot * 1.525f) / 2,
            _ => 1 - In(family, 2 - time * 2, Overshoot * 1.525f) / 2,
        };
    }

    private static float In(Ease family, float time, float overshoot) => family switch
    {
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.InQuad => time * time,
        Ease.InCubic => time * time * time,
        Ease.InQuart => time * time * time * time,
        Ease.InQuint => time * time * time * time * time,
        Ease.InExpo => MathF.Pow(2, 10 * (time - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - time * time),
        Ease.InBack => time * time * ((overshoot + 1) * time - overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1.075f) * MathF.Tau / 0.3f),
        Ease.InBounce => 1 - Bounced(1 - time),
        _ => Flicker(time) * time,
    };

    /// <summary>A ball that drops from 0 to 1 and bounces three times, each time to a quarter of the height.</summary>
    private static float Bounced(float time)
    {
        const float GRAVITY = 7.5625f;
        const float UNIT = 2.75f;

        (float middle, float height) = (time * UNIT) switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };

        float away = time - middle / UNIT;
        return GRAVITY * away * away + height;
    }

    private static float Flicker(float time)
    {
        float swing = time * Flashes % 2;
        return swing < 1 ? swing : 2 - swing;
    }
}
