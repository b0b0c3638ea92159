/*
 * Draws a warning circle whose fill grows with the elapsed time. Show places a mark, sets its
 * radius and duration and activates it; OnUpdate then adds up the time, from which Draw derives
 * the fill's radius. Running out of time only leaves the circle full.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The circle of a coming explosion. It fills up from its centre, and stays until its owner returns it to the pool.</summary>
public sealed class AreaMark : Graphic
{
    public const string Address = "AreaMark";

    private const float RimWidth = 0.08f;

    private float seconds;
    private float time;

    public float Radius { get; private set; }

    /// <summary>
    /// Goes below zero once the duration has passed, because time keeps counting.
    /// </summary>
    public float SecondsLeft => seconds - time;

    public override Bounds Bounds => Bounds.Around(Position, new Vector2(Radius * 2));

    /// <param name="seconds">Until the explosion.</param>
    public static AreaMark Show(string template, Vector2 position, float radius, float seconds)
    {
        AreaMark mark = SkillBullet.Place<AreaMark>(template, position);

        (mark.Radius, mark.seconds) = (radius, seconds);
        mark.Object.SetActive(true);
        return mark;
    }

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        (Color red, Color ink) = (ElementShades.Enemy.Base, ElementShades.Enemy.Dark.Faded(0.7f));
        Bounds whole = Circle(Radius);

        batch.Ellipse(matrix, whole, red.Faded(0.16f));
        // With a radius of 3 and 2 seconds, the fill's radius is 1.5 after 1 second. The
        // comparison caps it at full size and avoids a division by zero when seconds is 0.
        batch.Ellipse(matrix, Circle(Radius * (time < seconds ? time / seconds : 1)), red.Faded(0.18f), red.Faded(0.45f));
        batch.Ring(matrix, Circle(Radius + RimWidth / 2), ink.Faded(0), ink, RimWidth * 2 / Radius);
        batch.Ring(matrix, whole, red.Faded(0), red, RimWidth / Radius);
        batch.Ring(matrix, Circle(Radius - RimWidth), LandingMark.Pale.Faded(0), LandingMark.Pale, RimWidth / Radius);
    }

    protected override void OnUpdate(float delta) => time += delta;

    private static Bounds Circle(float radius) => Bounds.Around(Vector2.Zero, new Vector2(radius * 2));
}
