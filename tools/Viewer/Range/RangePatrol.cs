using System.Numerics;
using Engine;
using Game.Battle;

namespace Viewer;

/// <summary>Goes to and fro around the place where it entered, and rests a little at each end.</summary>
internal sealed class RangePatrol : Component
{
    private const float Reach = 2.2f;
    private const float Rest = 0.8f;

    private Vector2 home;
    private float side = 1;
    private float rest;
    private float time;

    /// <summary>How strongly it goes up and down on its way, for who flies.</summary>
    public float Swing { get; init; }

    private Character Actor => field ??= Get<Character>();

    private MoveHandler Move => field ??= Get<MoveHandler>();

    protected override void OnStarted() => home = Position;

    protected override void OnFixedUpdate(float step)
    {
        if (!Actor.IsActivated || Actor.IsDead)
            return;

        time += step;
        rest -= step;
        bool isAtEnd = (Position.X - home.X) * side > Reach || Move.Body is { IsBlockedLeft: true } or { IsBlockedRight: true };
        if (rest <= 0 && isAtEnd)
        {
            side = -side;
            rest = Rest;
        }

        if (rest > 0 && Swing == 0)
            Move.Stop();
        else
            Move.Move(new Vector2(side, MathF.Sin(time * 2.4f) * Swing + (home.Y - Position.Y) * 0.5f * MathF.Sign(Swing)));
    }
}
