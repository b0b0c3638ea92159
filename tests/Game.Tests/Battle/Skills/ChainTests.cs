/*
 * Checks how a skill runs its chain of steps, in what order it undoes them, and how chains behave
 * in loops, beside other steps, on pooled objects and during a pause. The Probe step writes a line
 * to the shared story when it begins, when it is undone and, if wanted, at the end of the cast.
 * Tests compare these lines with the expected order. Undo lines are longer than one letter, so
 * tests that care about the starts alone filter by length.
 */
using Engine;
using Game.Battle;
using Viewer;

namespace Game.Tests;

public sealed class ChainTests : IDisposable
{
    private readonly SkillStage stage = new();
    private readonly List<string> story = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A step's own undo runs as soon as it is over, and the callbacks for the cast's end run last,
    /// in reverse order of their registration: b before a. In the failing case b throws before its
    /// companion starts, so beside leaves no line at all.
    /// </summary>
    [Theory]
    [InlineData("end", "a, a undone, b, beside, b undone, beside undone, b at cast end, a at cast end")]
    [InlineData("stop", "a, a undone, b, beside, b undone, beside undone, b at cast end, a at cast end")]
    [InlineData("switch off", "a, a undone, b, beside, b undone, beside undone, b at cast end, a at cast end")]
    [InlineData("fail", "a, a undone, b, b undone, b at cast end, a at cast end")]
    public void Every_ending_of_a_cast_runs_the_undos_and_starts_the_cooldown(string ending, string expected)
    {
        Probe last = new("b", story) { Seconds = 1, Fails = ending == "fail", Meanwhile = [new Probe("beside", story) { Seconds = 9, UndoesLate = false }] };
        MultiTaskSkill skill = new(0) { CooldownSkillValue = 5, Steps = [new Probe("a", story), last] };
        Character caster = stage.Add(skill);
        // Waits out the cooldown of 5 that the skill begins with. Otherwise the last check could
        // pass without the cast having started one.
        stage.Host.Run(5);
        caster.SkillEngine.CastSkill(0);

        // The step's exception reaches whoever runs the frames, and the undos must still have
        // happened.
        if (ending == "fail")
            Assert.Throws<InvalidOperationException>(() => stage.Host.Run(0.5));
        // Leaves b halfway through its one second, so stopping or switching off meets a step that
        // is still waiting.
        stage.Host.Run(0.5);
        if (ending == "stop")
            skill.Stop();
        else if (ending == "switch off")
            caster.SetActive(false);
        stage.Finish(caster);

        Assert.Equal(expected, string.Join(", ", story));
        Assert.True(skill.IsCoolingDown);
    }

    [Fact]
    public void Cast_that_is_stopped_while_its_step_begins_does_not_act_now_or_in_the_next_cast()
    {
        Character caster = stage.Cast(new SkillTaskShotBullet { Bullet = SkillStage.Ball() });
        // No frame runs between the cast, the cancelling and the new cast. If the first shot
        // resumed later, two balls would fly in the end.
        caster.SkillEngine.CancelAllSkill();
        caster.SkillEngine.CastSkill(0);

        stage.Finish(caster);
        Assert.Single(stage.Flying());
    }

    [Fact]
    public void Replaced_animation_counts_as_over()
    {
        Character caster = stage.Cast(new SkillTaskShotBullet { Bullet = SkillStage.Ball() }, new Probe("next", story));
        stage.Host.Run(0.2);
        // Takes away the animation whose event the shot is waiting for. The step has to count it
        // as over and let the chain go on without firing.
        caster.AnimationHandler!.ClearTrack(1);

        stage.Finish(caster, seconds: 0.2);
        Assert.Contains("next", story);
        Assert.Empty(stage.Flying());
    }

    /// <summary>
    /// The passes left include the current one: 3 in the first pass, 2 in the second and 1 in the
    /// third. A condition of 2 thus ends the loop in the second pass before its b, and 0 is not
    /// reached while a pass runs.
    /// </summary>
    [Theory]
    [InlineData(0, "a b a b a b")]
    [InlineData(2, "a b a")]
    [InlineData(1, "a b a b a")]
    public void Loop_repeats_its_steps_until_its_passes_are_used_or_its_condition_ends_it(int endsWithPassesLeft, string expected)
    {
        Character caster = stage.Cast(new LoopTask
        {
            TotalLoop = 3,
            DelayTime = 1,
            Tasks = [new Probe("a", story), new ConditionLoopIndexTask(endsWithPassesLeft), new Probe("b", story)],
        });

        // Two delays of 1 between three passes fit into 2.8 seconds. A third delay after the last
        // pass would not.
        stage.Finish(caster, seconds: 2.8);
        Assert.Equal(expected, string.Join(' ', story.Where(line => line.Length == 1)));
    }

    [Fact]
    public void Single_step_can_be_cast_alone()
    {
        MultiTaskSkill skill = new(0) { Steps = [new Probe("a", story), new Probe("b", story), new Probe("c", story)] };
        Character caster = stage.Add(skill);

        // Steps are counted from 0, so 1 is b.
        skill.CastStep(1);
        stage.Finish(caster);
        Assert.Equal(["b"], story.Where(line => line.Length == 1));
    }

    [Fact]
    public void Chain_of_a_screen_runs_while_the_battle_is_paused()
    {
        using IDisposable pause = Pause.Hold();
        TaskRunner runner = new(new WaitTask(0.5f), new Probe("a", story)) { AutoStart = true };
        // Running on real time frees the runner from the pause that is held for the whole test.
        Scenes.Current.Add(new SceneObject { LivesOn = TimeKind.Real, Components = [runner] });

        stage.Host.Run(0.4);
        Assert.Empty(story);
        stage.RunUntil(() => !runner.IsRunning, seconds: 0.3);
        Assert.Contains("a", story);
    }

    [Fact]
    public void Pooled_skill_object_runs_its_chain_and_its_skill_for_each_new_caster()
    {
        stage.Host.Templates.Add("Test/Sun", () =>
        {
            SceneObject sun = EnemyShots.Shot(new BulletSimpleDamageObject(), new NullMoveHandler(), new SceneObject());
            // A CircleDistance of 0 puts the ring exactly on the sun, which the search by position
            // below relies on.
            SunAttackSkillTask ring = new() { CircleTemplate = EnemyShots.Ring, Bullet = new() { BulletVelocity = 1 }, BulletAmountPerCircular = 4, CircleDistance = 0, RotateSpeedCircle = 0 };
            sun.Add(new TaskRunner(new Probe("a", story)) { AutoStart = true });
            sun.Add(new SkillEngine(new MultiTaskSkill(0) { CooldownSkillValue = 0.3f, Steps = [ring] }));
            sun.Add(new AutoCast(0));
            return sun;
        }, isReused: true);

        // Switching the sun off at the end of a flight makes it free for reuse. The second flight
        // then has to start the chain anew and take over the new caster.
        for (int flight = 1; flight <= 2; flight++)
        {
            Character caster = stage.Add(StepCasters.Walker());
            BulletSimpleDamageObject sun = new SkillBullet("Test/Sun") { BulletVelocity = 0 }.Release(caster, new(flight, 5), angle: 0);
            stage.Host.Run(0.5);

            // A ring of the first flight may still exist, so the position tells them apart: the
            // suns are at x 1 and x 2.
            SceneObject ring = Assert.Single(stage.Flying(EnemyShots.Ring), ring => ring.Position == sun.Position);
            Assert.Same(caster, ring.Get<CirclePatternBulletSpawner>().Caster);
            Assert.Equal(flight, story.Count(line => line == "a"));
            sun.Object.SetActive(false);
        }
    }

    [Fact]
    public void Follower_beside_another_step_goes_on_following_after_it_has_arrived()
    {
        Character caster = stage.Cast(new ActorWaitTask(6) { Meanwhile = [new MoveToTargetTask()] });
        stage.Host.Run(2);
        // The follower has arrived once by now. It must still react to this move and come to rest
        // two units from the hero, at -5.
        stage.Hero.SetPosition(SkillArena.HeroPlace with { X = -7 });

        stage.Host.Run(3);
        Assert.Equal(-5, caster.Position.X, 0.2f);
    }

    /// <summary>
    /// A step that records its own life in the story and can be told to wait, to fail or to leave
    /// out its line at the cast's end.
    /// </summary>
    private sealed class Probe(string name, List<string> story) : BaseTask
    {
        public float Seconds { get; init; }

        public bool Fails { get; init; }

        public bool UndoesLate { get; init; } = true;

        protected override async Task Act()
        {
            story.Add(name);
            // Registered before the step can fail or be stopped, so the line appears after those
            // endings too.
            if (UndoesLate)
                AtCastEnd(() => story.Add($"{name} at cast end"));
            try
            {
                if (Fails)
                    throw new InvalidOperationException("A mistake in a step.");
                await Wait(Seconds);
            }
            finally
            {
                // Being in a finally block, this is written after a normal end, after the
                // exception and when the wait is broken off.
                story.Add($"{name} undone");
            }
        }
    }
}
