using System.Numerics;

namespace Game.Core;

/// <summary>Fading shakes, added to an object's position and scale.</summary>
public static class TransformExtension
{
    /// <summary>Shakes an object in the world for some seconds of real time. Ends with its owner.</summary>
    /// <param name="owner">The owner of the flow, usually the caller.</param>
    /// <param name="power">The strength of the jitter. It also scales the object up.</param>
    /// <param name="scale">How much of the power goes into the scale.</param>
    public static async Task Shake(this SceneObject thing, Owner owner, float time, float power, float scale)
    {
        Vector2 position = thing.LocalPosition;
        Vector2 size = thing.LocalScale;
        Ref<SceneObject> target = thing.Ref();
        RandomSource jitter = NewJitter();
        double end = RealTime.Now + time;

        try
        {
            while (target.Value != null && end - RealTime.Now is var left && left > 0)
            {
                float strength = (float)left / time * power;
                thing.LocalScale = size * (strength * scale + 1);
                thing.LocalPosition = position + jitter.InDisc * strength * 0.15f;
                await owner.NextFrame();
            }
        }
        finally
        {
            if (target.Value != null)
                (thing.LocalPosition, thing.LocalScale) = (position, size);
        }
    }

    /// <summary>Shakes a widget; the power is in design pixels. Its layout is unaffected.</summary>
    public static async Task Shake(this Widget widget, Owner owner, float time, float power, float scale)
    {
        WidgetEffect effect = widget.AddEffect();
        RandomSource jitter = NewJitter();
        double end = RealTime.Now + time;

        try
        {
            while (widget.IsAlive && end - RealTime.Now is var left && left > 0)
            {
                float strength = (float)left / time;
                effect.Scale = new Vector2(strength * 0.1f * scale + 1);
                effect.Shift = jitter.InDisc * strength * power;
                await owner.NextFrame();
            }
        }
        finally
        {
            widget.RemoveEffect(effect);
        }
    }

    // Not the battle's random source: otherwise the frame rate would change how a battle ends.
    private static RandomSource NewJitter() => new((ulong)Clock.Frame);
}
