using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>A coloured text that drifts sideways.</summary>
public sealed class BattleEffectText : PopText
{
    /// <summary>The strength of the wobble.</summary>
    public float BounceOffset { get; init; } = 0.1f;

    /// <summary>The share of its speed that it loses in each step.</summary>
    public float SlowRate { get; init; } = 1;

    /// <summary>The initial speed, which varies a little at random.</summary>
    public Vector2 MoveOffset { get; init; } = new(6, 2);

    /// <param name="direction">1 drifts to the right, -1 to the left.</param>
    public BattleEffectText Active(Vector2 position, string text, int direction, Color colour)
    {
        Show(position, text, colour);
        Run(Stray(direction));
        Run(Play());
        return this;
    }

    private async Task Play()
    {
        await Shake(BounceOffset);
        await Hide();
        Deactivate();
    }

    private async Task Stray(int direction)
    {
        Vector2 move = MoveOffset * Dice.Range(0.95f, 1.05f) * new Vector2(direction, 1);

        while (Object.IsActive)
        {
            Object.LocalPosition += move * TimeKeeper.Step;
            move -= move * Math.Clamp(SlowRate, 0, 1);
            await NextStep();
        }
    }
}
