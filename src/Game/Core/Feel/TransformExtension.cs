using System.Numerics;

namespace Game.Core;

/// <summary>Fading shakes, added to an object's position and scale.</summary>
public static class TransformExtension
{
    /// <summary>Shakes an object in the world for some seconds of real time. Ends with its owner and when the object is shaken again.</summary>
    /// <param name="owner">The owner of the flow, usually the caller.</param>
    /// <param name="power">The strength of the jitter. It also scales the object up.</param>
    /// <param name="scale">How much of the power goes into the scale.</param>
    public static async Task Shake(this SceneObject thing, Owner owner, float time, float power, float scale)
    {
        ShakenObject shaken = thing.Find<ShakenObject>() ?? thing.Add(new ShakenObject());
        int turn = shaken.Begin();
        RandomSource jitter = NewJitter();
        double end = RealTime.Now + time;

        try
        {
            while (shaken.Turn == turn && end - RealTime.Now is var left && left > 0)
            {
                float strength = (float)left / time * power;
                shaken.Set(jitter.InDisc * strength * 0.15f, strength * scale + 1);
                await owner.NextFrame();
            }
        }
        finally
        {
            if (shaken.Turn == turn)
                shaken.End();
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

    /// <summary>Keeps an object's own position and scale during a shake. Without it, each shot of a fast gun would move the gun a little further.</summary>
    private sealed class ShakenObject : Component
    {
        private Vector2 position;
        private Vector2 scale;
        private bool isShaken;

        /// <summary>Changes when a shake begins or ends.</summary>
        public int Turn { get; private set; }

        public int Begin()
        {
            End();
            (position, scale, isShaken) = (Object.LocalPosition, Object.LocalScale, true);
            return Turn;
        }

        public void Set(Vector2 shift, float size) => (Object.LocalPosition, Object.LocalScale) = (position + shift, scale * size);

        public void End()
        {
            Turn++;
            if (isShaken)
                (Object.LocalPosition, Object.LocalScale, isShaken) = (position, scale, false);
        }

        protected override void OnDisabled() => End();
    }
}
