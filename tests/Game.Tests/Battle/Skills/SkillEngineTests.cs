/*
 * Checks the rules that decide when a skill may be cast and what a cast leaves behind: cooldowns,
 * limits, locks, hit checks and the handling of faulty content. Skills are built with an id, added
 * to a caster through the stage and cast by that id. Cooldowns move on when the test runs the
 * host, and a skill with a cooldown starts out waiting for it. Problems are read from the log,
 * where lines about the caster begin with Caster1:.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

public sealed class SkillEngineTests : IDisposable
{
    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Skill_is_ready_after_its_start_cooldown_and_its_modified_cooldown_on_game_time()
    {
        MultiTaskSkill skill = new(0) { CooldownSkillValue = 2, Steps = [new WaitTask()] };
        ISkillEngine engine = stage.Add(skill).SkillEngine;
        skill.StartCooldown();
        skill.SetStartCooldown(new Stat(0.5f));
        // Added after the cooldown has started and still expected to shorten it.
        engine.AddModifierCooldownAllSkill(new StatModifier(EStatMod.PercentAdd, -0.5f));
        GameTime.TIME_SCALE = 0.5f;

        // The start cooldown of 0.5 and half of 2 make 1.5 seconds of game time, which take 3
        // seconds at half speed. The two runs stop at 2.9 and 3.1, on either side of that.
        stage.Host.Run(2.9);
        Assert.False(engine.IsSkillAvailable || engine.CastSkillRandom());
        stage.Host.Run(0.2);
        Assert.True(engine.CastSkillRandom());
        Assert.Equal((true, false), (engine.IsBusy, engine.CanCastSkill));
    }

    [Fact]
    public void Cast_limit_is_counted_in_the_event_and_empties_the_button()
    {
        List<(int Earlier, int Limit, int Id)> casts = [];
        Messenger.AddListener(EventKey.OnCastSkill, (_, earlier, limit, id) => casts.Add((earlier, limit, id)));
        Character caster = stage.Add(new MultiTaskSkill(0) { MaxCastTime = 2, Steps = [new WaitTask(0.1f)] });
        CoolDownConfig button = CoolDownConfig.Of(caster)!;

        // The third round is beyond the limit of 2. The button is already deactivated before it,
        // and CastSkill still returns true, but no third event is raised.
        for (int i = 0; i < 3; i++)
        {
            Assert.Equal(i == 2, button.DeactivateCondition());
            Assert.True(caster.SkillEngine.CastSkill(0));
            Assert.Equal(i == 2, button.TriggerCoolDownCondition());
            stage.Host.Run(0.3);
        }

        // The first number counts the casts before the current one, so it runs 0, 1 and not 1, 2.
        Assert.Equal([(0, 2, 0), (1, 2, 0)], casts);
    }

    [Fact]
    public void Stopping_a_cast_starts_its_cooldown_and_the_connected_one_but_stopping_an_idle_skill_does_not()
    {
        MultiTaskSkill second = new(1) { CooldownSkillValue = 1, Steps = [] };
        MultiTaskSkill first = new(0) { CooldownSkillValue = 1, Steps = [new WaitTask()], SkillConnectCooldownWhenSkillCompleted = second };
        ISkillEngine engine = stage.Add(first, second).SkillEngine;
        // Lets both cooldowns of 1 run out, so that one found later was started by the stopping.
        stage.Host.Run(1.1);

        // Nothing is being cast here, and both skills must stay ready.
        engine.CancelAllSkill();
        Assert.True(first.CanCast && second.CanCast);
        engine.CastSkill(0);
        engine.InterruptCurrentSkill();
        // The second skill was never cast, so its cooldown can only come from the connection to
        // the first.
        Assert.True(first.IsCoolingDown && second.IsCoolingDown && !engine.IsBusy);
    }

    [Fact]
    public void Locking_skill_refuses_all_casts_for_its_time()
    {
        ISkillEngine engine = stage.Add(new MultiTaskSkill(0) { TimeLockOtherSkill = 1, Steps = [new WaitTask(0)] }, new MultiTaskSkill(1) { Steps = [] }).SkillEngine;

        engine.CastSkill(0);
        // The first skill ended at once, so the refusal comes from the lock of 1 second and not
        // from a busy engine.
        stage.Host.Run(0.9);
        Assert.False(engine.CastSkill(1));
        stage.Host.Run(0.2);
        // The lock is over by now. The cast of 2 fails because no skill has that id.
        Assert.Equal((true, false), (engine.CastSkill(1), engine.CastSkill(2)));
    }

    [Fact]
    public void Random_cooldown_takes_every_whole_number_between_its_bounds()
    {
        MultiTaskSkillRandomCooldown skill = new(0) { MinRandom = 1, MaxRandom = 3, Steps = [] };
        stage.Add(skill);
        HashSet<float> drawn = [];
        // With a new draw in each round, the chance of missing a given one of the three values is
        // (2/3)^40, about one in ten million.
        for (int i = 0; i < 40; i++)
        {
            drawn.Add(skill.GetCoolDown());
            skill.StartCooldown();
            skill.SetCoolDown(3);
            stage.Host.Frame();
        }

        // The exact list also rules out fractions and values beyond the bounds.
        Assert.Equal([1, 2, 3], drawn.Order());
    }

    [Fact]
    public void Skill_with_a_hit_check_is_ready_only_while_the_hero_is_in_its_box()
    {
        BoxCollider box = new(4, 2) { IsTrigger = true };
        MultiTaskSkillConditionByHit skill = new(0) { HitCheck = box, Steps = [new WaitTask()] };
        // The box that the skill asks is the same instance that sits on the caster's child. A
        // separate collider would not be part of the scene and could not meet the hero.
        stage.Add(StepCasters.Walker() with { Skills = [skill], Children = [new SceneObject { Components = [box] }] });

        Assert.False(skill.CanCast);
        // One unit to the side is well within a box 4 wide. The contact is noticed in a later
        // frame, hence the short wait.
        stage.Hero.SetPosition(SkillArena.CasterPlace - Vector2.UnitX);
        stage.RunUntil(() => skill.CanCast, seconds: 0.1);
    }

    [Theory]
    [InlineData("animation", "\"dance\"")]
    [InlineData("event", "\"attack_tracking\"")]
    [InlineData("row", "\"[Caster1]BulletVelocity\"")]
    [InlineData("template", "\"Nowhere\"")]
    [InlineData("id", "used twice")]
    public void Bad_content_is_found_by_the_check_and_logged_once_with_the_enemys_name(string fault, string named)
    {
        // The message is expected, so the host is told its text before the faulty caster is added.
        stage.Host.AllowMistake(named);
        // Each fault spoils one thing. The animation dance does not exist, while idle exists but
        // lacks the event for the shot. Without a BulletVelocity the value is looked up in a
        // configuration row named after the caster, and that row is missing.
        SkillTaskShotBullet shot = new()
        {
            AnimationSkill = fault switch { "animation" => "dance", "event" => "idle", _ => "attack/combo_1" },
            Bullet = fault == "row" ? new(EnemyShots.Ball) : new(fault == "template" ? "Nowhere" : EnemyShots.Ball) { BulletVelocity = 1 },
        };
        MultiTaskSkill skill = new(0) { CooldownSkillValue = 5, Steps = [shot] };
        Character caster = fault == "id" ? stage.Add(new MultiTaskSkill(0) { Steps = [] }, skill) : stage.Add(skill);

        // The second cast would repeat the log line if the problem were reported for each attempt.
        for (int i = 0; i < 2; i++)
        {
            caster.SkillEngine.CastSkill(0);
            stage.Host.Run(1);
        }

        Assert.Equal((false, 0), (caster.SkillEngine.IsBusy, stage.Flying().Count));
        // The check of the content and the running game must report the same text.
        Assert.Equal(stage.LogLines("Caster1:"), SkillCheck.ProblemsOf(caster.Object));
        Assert.Contains(named, Assert.Single(stage.LogLines("Caster1:")));
    }

    [Fact]
    public void Vanishing_target_gives_up_the_attack_with_one_log_line()
    {
        Character caster = stage.Cast(new RangeShotTask { Bullet = SkillStage.Ball() }, new SkillTaskShotBullet { Bullet = SkillStage.Ball() });
        stage.Host.Run(0.2);
        // The hero goes before the first ball has left. The whole attack has to be given up, since
        // a second step that tried its own aim would add another log line.
        stage.Hero.SetActive(false);

        stage.Finish(caster);
        Assert.Empty(stage.Flying());
        Assert.Single(stage.LogLines("Caster1:"));
    }
}
