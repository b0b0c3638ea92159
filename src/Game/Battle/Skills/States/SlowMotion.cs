using Game.Core;

namespace Game.Battle;

/// <summary>Ramps the game's time scale. A ramp belongs to the battle, not to its caster, and the newest ends the older.</summary>
public static class SlowMotion
{
    /// <summary>A ramp runs on the time that it slows; at a scale of 0 it would never end.</summary>
    private const float SlowestRamp = 0.05f;

    private static FlowGroup Ramps => Host.Current.GetOrAdd<RampOwner>().Flows;

    /// <param name="scale">Where the ramp ends.</param>
    /// <param name="curve">From 0 to 1; its length is that of the ramp.</param>
    public static void RampTo(float scale, Curve curve)
    {
        Ramps.Stop();
        Ramps.Run(Ramp(scale, curve));
    }

    /// <summary>Back to normal speed at once: for the start and the end of a battle.</summary>
    public static void Reset()
    {
        Ramps.Stop();
        GameTime.TIME_SCALE = 1;
    }

    private static async Task Ramp(float scale, Curve curve)
    {
        float from = GameTime.TIME_SCALE;
        for (float time = 0; from != scale && time < curve.Length; time += TimeKeeper.Step * MathF.Max(GameTime.TIME_SCALE, SlowestRamp))
        {
            GameTime.TIME_SCALE = float.Lerp(from, scale, curve.At(time));
            await Ramps.NextStep();
        }

        GameTime.TIME_SCALE = scale;
    }

    private sealed class RampOwner
    {
        public RampOwner() => Scenes.Changing += Reset;

        public FlowGroup Flows { get; } = new();
    }
}
