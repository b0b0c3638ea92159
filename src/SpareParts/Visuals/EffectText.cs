using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>A white text that rises, stays for a moment and fades out.</summary>
public sealed class EffectText : PopText
{
    private const float Bounce = 0.3f;

    /// <summary>The initial upward speed.</summary>
    public float FlyRate { get; init; } = 1;

    /// <summary>Milliseconds between the wobble and the end.</summary>
    public int KillTime { get; init; } = 200;

    public override EffectAbstract Active(Vector2 position, string text)
    {
        Show(position, text, Color.White);
        Run(Fly());
        Run(Play());
        return this;
    }

    private async Task Play()
    {
        await Shake(Bounce);
        await Wait(KillTime / 1000f);
        await Hide();
        Deactivate();
    }

    private async Task Fly()
    {
        for (float speed = FlyRate; Object.IsActive; speed -= TimeKeeper.Step)
        {
            Object.LocalPosition += new Vector2(0, speed * TimeKeeper.Step);
            await NextStep();
        }
    }
}
