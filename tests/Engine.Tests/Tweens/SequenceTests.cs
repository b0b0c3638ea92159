/*
 * Runs random sequences of moves, punches and shakes on a reused scene object, ends them in a
 * random way after a random number of frames, and compares the object's position with a model.
 * Start builds the real tween for a step, while PlaceAfter computes where the object must rest.
 * Both use PlaceOf, so they agree on each step's destination.
 */
using System.Numerics;
using CsCheck;

namespace Engine.Tests;

public sealed class SequenceTests
{
    /// <summary>
    /// No step leads here, since PlaceOf gives only positive x values; a leftover tween would
    /// therefore show.
    /// </summary>
    private static readonly Vector2 Elsewhere = new(-50, 7);

    private enum Move
    {
        Straight,
        Punch,
        Shake,
    }

    private enum End
    {
        Itself,
        Stop,
        StopTarget,
        Replace,
        Reuse,
    }

    [Fact]
    public void Whenever_a_sequence_ends_its_target_stays_and_each_step_reports_one_end() =>
        Gen.Select(Gen.Select(Gen.Enum<Move>(), Gen.Int[1, 20]).Array[1, 6], Gen.Enum<End>(), Gen.Int[0, 130]).Sample((steps, end, frames) =>
        {
            using Host host = new();
            host.Templates.Add("Copy", static () => new SceneObject(), isReused: true);
            SceneObject owner = Scenes.Current.Add(new SceneObject());
            SceneObject copy = host.Copies.Take("Copy");
            copy.SetActive(true);
            int[] ends = new int[steps.Length];

            Tween sequence = Tweens.Sequence(owner);
            for (int i = 0; i < steps.Length; i++)
            {
                // The callbacks run later and would share the loop variable, which by then equals
                // steps.Length and is out of range.
                int step = i;
                // Completion and stopping raise the same counter, so a step that reported both
                // would count 2.
                sequence.Append(Start(copy, step, steps[i]).Then(() => ends[step]++).IfStopped(() => ends[step]++));
            }

            host.Run(frames * TimeKeeper.Step);
            Vector2 expected = PlaceAfter(end == End.Itself ? int.MaxValue : frames, steps);
            switch (end)
            {
                case End.Stop:
                    sequence.Stop();
                    break;
                case End.StopTarget:
                    Tweens.Stop(copy);
                    break;
                case End.Replace:
                    // The new move takes over the position from the sequence, whose remaining
                    // steps must not pull the object back.
                    copy.MoveTo(expected = Elsewhere, 0.1f);
                    break;
                case End.Reuse:
                    // Deactivating gives the copy back for reuse. Tweens of its earlier life must
                    // not touch the copy taken next.
                    copy.SetActive(false);
                    copy = host.Copies.Take("Copy");
                    copy.SetActive(true);
                    copy.LocalPosition = expected = Elsewhere;
                    break;
            }

            // Running on gives any tween that wrongly survived the time to move the object.
            host.Run(3);
            Assert.Equal(expected.X, copy.LocalPosition.X, 0.01f);
            Assert.Equal(expected.Y, copy.LocalPosition.Y, 0.01f);
            // A step may report no end, for instance if it was never reached, but not two.
            Assert.All(ends, static count => Assert.InRange(count, 0, 1));
        }, iter: 1000);

    private static Tween Start(SceneObject target, int step, (Move Move, int Frames) plan)
    {
        float seconds = plan.Frames * TimeKeeper.Step;
        return plan.Move switch
        {
            Move.Straight => target.MoveTo(PlaceOf(step), seconds).With(Ease.Linear),
            Move.Punch => target.Punch(Vector2.One, seconds),
            _ => target.Shake(Vector2.One, seconds),
        };
    }

    private static Vector2 PlaceOf(int step) => new(10 * (step + 1), step * step);

    /// <summary>
    /// Only straight moves change the resting place; punches and shakes just use up frames, even
    /// when cut short. With a move of 10 frames, a punch of 5 and a move of 20, 20 frames leave 5
    /// for the last move: a quarter of the way from (10, 0) to (30, 4), which is (15, 1).
    /// int.MaxValue frames complete all steps.
    /// </summary>
    private static Vector2 PlaceAfter(int frames, (Move Move, int Frames)[] steps)
    {
        Vector2 place = Vector2.Zero;
        for (int i = 0; i < steps.Length && frames > 0; i++)
        {
            if (steps[i].Move == Move.Straight)
                place = Vector2.Lerp(place, PlaceOf(i), MathF.Min((float)frames / steps[i].Frames, 1));

            frames -= steps[i].Frames;
        }

        return place;
    }
}
