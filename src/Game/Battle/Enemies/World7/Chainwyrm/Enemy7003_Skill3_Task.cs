using System.Globalization;
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Chainwyrm: waits until its drop point passes one of the listed x positions and fires straight down there. It gives up after one round.</summary>
public sealed class Enemy7003_Skill3_Task : ChainwyrmShotTask
{
    private const float Tolerance = 0.2f;

    /// <summary>A caster that hardly moves gives up as if it had this speed.</summary>
    private const float LeastSpeed = 2.5f;

    private float[]? positions;

    /// <summary>World x positions, separated by commas.</summary>
    public ValueConfigSearch DropPoints { get; init; } = new("[{0}]Slag_DropPoints");

    public required SceneObject DropPoint { get; init; }

    public required Enemy7003Patrol Patrol { get; init; }

    private float RoundSeconds => (Patrol.RightSide - Patrol.LeftSide) / MathF.Max(Mover.MoveSpeed, LeastSpeed);

    public override void Check(SkillCheck check)
    {
        if (!check.Bound(DropPoints).IsMissing)
        {
            check.Require(
                Parse(DropPoints.StringValue).All(x => x >= Patrol.LeftSide && x <= Patrol.RightSide),
                $"needs numbers from {Patrol.LeftSide} to {Patrol.RightSide} in \"{DropPoints.ConfigKey}\"");
        }
    }

    protected override async Task Attack(ITarget target)
    {
        positions ??= Parse(DropPoints.BoundTo(Caster.Object).StringValue);
        if (await WaitForDropPoint(positions) && GetNearest() is { } current)
            Trigger(DropPoint, current, -Vector2.UnitY);
    }

    /// <summary>What is no number becomes NaN, which is near nothing.</summary>
    private static float[] Parse(string list) =>
        [.. list.Split(',').Select(static piece => float.TryParse(piece, NumberStyles.Float, CultureInfo.InvariantCulture, out float x) ? x : float.NaN)];

    /// <summary>False when a whole round has passed without a drop.</summary>
    private async Task<bool> WaitForDropPoint(float[] listed)
    {
        for (float time = 0; !IsCloseToAnyPoint(listed); time += GameTime.Delta)
        {
            if (time > RoundSeconds)
                return false;

            await NextStep();
        }

        return true;
    }

    private bool IsCloseToAnyPoint(float[] listed)
    {
        foreach (float x in listed)
        {
            if (MathF.Abs(DropPoint.Position.X - x) < Tolerance)
                return true;
        }

        return false;
    }
}
