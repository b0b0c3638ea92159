/*
 * Compares the clip player of a Figure with Model, a much simpler player that moves one track a
 * millisecond at a time. CsCheck makes up 2000 random lists of acts; each is carried out on both,
 * and after each act the diaries and the current clips must agree. The entries use the marks of
 * Doll.CreateWithDiary: + for started, ! for completed, - for interrupted, and the bare name for
 * an event.
 */
using CsCheck;

namespace Engine.Tests;

public sealed class ClipPlayerTests
{
    private enum Act
    {
        Play,
        Queue,
        Clear,
        Advance,
    }

    private static Clip Blow => Clip.Once("blow", 1).Turn("arm", (0, 0), (1, 90)).Event(0, "start").Event(0.5f, "hit").Event(1, "end");

    private static Clip Walk => Clip.Cycle("walk", 0.5f).Turn("body", (0, 0), (0.25f, 10)).Event(0.1f, "step");

    /// <summary>Frames are lengths at which no event lies exactly at the end of one, where rounding would decide.</summary>
    [Fact]
    public void Clips_and_events_follow_in_order_whatever_the_length_of_a_frame() =>
        Gen.Select(Gen.Enum<Act>(), Gen.Bool, Gen.Int[1, 4]).Array[1, 24].Sample(acts =>
        {
            using Host host = new();
            List<string> heard = [];
            Figure figure = Doll.CreateWithDiary(heard, Blow, Walk);
            Model model = new();

            foreach ((Act act, bool isWalk, int number) in acts)
            {
                string name = isWalk ? "walk" : "blow";
                switch (act)
                {
                    case Act.Play:
                        figure.Play(0, name, isWalk);
                        model.Play(name);
                        break;
                    case Act.Queue:
                        figure.Queue(0, name, isWalk);
                        model.Queue(name);
                        break;
                    case Act.Clear:
                        figure.Clear(0);
                        // Clearing is the same as playing nothing: what runs or waits is
                        // interrupted and no clip starts.
                        model.Play(null);
                        break;
                    case Act.Advance:
                        // Events and clip ends lie at multiples of 100 milliseconds from the start
                        // of a clip. 37 * n is such a multiple only from n = 100, and 24 acts of
                        // at most 4 reach 96, so no frame ends on one. Other numbers here would
                        // need the same check.
                        figure.Advance(0.037f * number);
                        for (int i = 0; i < 37 * number; i++)
                            model.AdvanceMillisecond();
                        break;
                }

                Assert.Equal(model.Heard, heard);
                Assert.Equal(model.Current, figure.Current(0)?.Name);
            }
        }, iter: 2000);

    /// <summary>One track, a millisecond at a time.</summary>
    private sealed class Model
    {
        private readonly List<string> queue = [];
        private int time;

        public string? Current { get; private set; }

        public List<string> Heard { get; } = [];

        /// <summary>
        /// A finished blow stays the current clip but no longer runs, so replacing it is no
        /// interruption. A walk never rests, as it starts over.
        /// </summary>
        private bool IsResting => Current == null || Current == "blow" && time > 1000;

        public void Play(string? name)
        {
            if (!IsResting)
                Heard.Add($"-{Current}");
            Heard.AddRange(queue.Select(static waiting => $"-{waiting}"));
            queue.Clear();
            Begin(name);
        }

        public void Queue(string name)
        {
            // Starts at once only on an empty track. Behind a resting blow the clip waits for the
            // next advance.
            if (Current == null)
                Begin(name);
            else
                queue.Add(name);
        }

        public void AdvanceMillisecond()
        {
            // Picks up a clip that was queued after the blow had come to rest.
            if (IsResting)
                BeginNext();
            if (IsResting)
                return;

            string? happens = (Current, time) switch
            {
                ("blow", 0) => "start",
                ("blow", 500) => "hit",
                ("blow", 1000) => "end",
                ("walk", 100) => "step",
                _ => null,
            };
            if (happens != null)
                Heard.Add(happens);

            // Raises the time even when the test fails: a blow leaves here at 1001, which is what
            // makes it rest. The event at 1000 has been written before the completion below.
            if (time++ < (Current == "blow" ? 1000 : 500))
                return;

            // The last moment of a clip is the first of the next one.
            Heard.Add($"!{Current}");
            time = Current == "blow" ? time : 0;
            // Moment 0 of the next clip or cycle falls into this same millisecond, so it is
            // handled now. For a walk, moment 500 thus completes the cycle and counts as 0 of the
            // next. The call nests only once, since time 0 returns above.
            if (BeginNext() || !IsResting)
                AdvanceMillisecond();
        }

        private bool BeginNext()
        {
            if (queue.Count == 0)
                return false;

            string next = queue[0];
            queue.RemoveAt(0);
            Begin(next);
            return true;
        }

        private void Begin(string? name)
        {
            (Current, time) = (name, 0);
            if (name != null)
                Heard.Add($"+{name}");
        }
    }
}
