using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Viewer;

/// <summary>
/// The reliability script: it disturbs each skill of a caster in the middle of each of its steps, casts again, and
/// reports casts that hang and all that they leave behind.
/// </summary>
public sealed class SkillTrial : IDisposable
{
    private const float LongestCast = 40;
    private const float LongestAftermath = 30;
    private const float DisturbedSeconds = 0.6f;
    private const float SecondsBetweenLooks = 0.5f;

    private readonly Host host = StartHost();
    private readonly List<string> findings = [];
    private readonly SkillArena arena;
    private readonly string[] freshHero;
    private Character caster = null!;
    private string address = "";
    private string scenario = "";

    public SkillTrial()
    {
        arena = new SkillArena();
        arena.Hero.IsVulnerable = false;
        freshHero = [.. Leftovers.OnHero(arena.Hero)];

        // A battle has it from the start. Made at its first use, its listener would count as left behind.
        Scenes.Current.Add(new SceneObject("Health bars") { Components = [new HealthBarHandler()] });
        host.Log.Written += line =>
        {
            if (line.Level != LogLevel.Info)
                Report($"the log says {line.Text}");
        };
    }

    public IReadOnlyList<string> Findings => findings;

    /// <summary>How often a step was disturbed.</summary>
    public int Disturbed { get; private set; }

    /// <summary>Every "Enemy/..." template of the game, bosses included, and every step sample.</summary>
    public static IReadOnlyList<string> FindCasters()
    {
        using Host host = StartHost();
        return [.. host.Templates.Addresses.Where(address => address.StartsWith("Enemy/", StringComparison.Ordinal) || address.StartsWith(StepSamples.Prefix, StringComparison.Ordinal))];
    }

    /// <param name="template">The address of the caster.</param>
    /// <param name="choose">Which disturbances the step with that running number gets.</param>
    public void Run(string template, Func<int, IEnumerable<Disturbance>> choose)
    {
        (address, scenario) = (template, "spawn");
        Respawn();
        int number = 0;
        foreach (int skill in caster.Find<SkillEngine>()?.AllSkills.OfType<MultiTaskSkill>().Select(skill => skill.Id).ToArray() ?? [])
        {
            int[] lengths = MeasureSteps(skill);
            for (int step = 0; step < lengths.Length; step++)
            {
                foreach (Disturbance disturbance in lengths[step] > 0 ? choose(number++) : [])
                    Try(skill, step, lengths[step] / 2, disturbance);
            }
        }
    }

    /// <summary>The steps and all that they hold, depth first.</summary>
    public static IEnumerable<BaseTask> Flatten(IEnumerable<BaseTask> steps) => steps.SelectMany(step => Flatten(step.Children).Prepend(step));

    public void Dispose() => host.Dispose();

    private static Host StartHost()
    {
        Host host = Startup.Start(new HostOptions { FailsOnError = false, IsStrict = false });
        StepSamples.Register(host.Templates);
        return host;
    }

    private BaseTask[] StepsOf(int skill) => [.. Flatten(((MultiTaskSkill)caster.SkillEngine.GetSkill(skill)!).Steps)];

    /// <summary>Casts undisturbed, and counts the frames of each step's first run.</summary>
    private int[] MeasureSteps(int skill)
    {
        scenario = $"skill {skill}";
        Respawn();
        BaseTask[] steps = StepsOf(skill);
        int[] lengths = new int[steps.Length];
        bool[] hasEnded = new bool[steps.Length];
        Play(skill, () =>
        {
            for (int i = 0; i < steps.Length; i++)
            {
                hasEnded[i] |= lengths[i] > 0 && !steps[i].IsRunning;
                lengths[i] += steps[i].IsRunning && !hasEnded[i] ? 1 : 0;
            }

            return false;
        });
        return lengths;
    }

    private void Try(int skill, int index, int frames, Disturbance disturbance)
    {
        Respawn();
        BaseTask step = StepsOf(skill)[index];
        scenario = $"skill {skill}, {disturbance} in {step.GetType().Name}";
        string[] battleBefore = [.. Leftovers.InBattle()];
        string[] casterBefore = [.. Leftovers.OnCaster(caster)];

        Play(skill, () => step.IsRunning && frames-- <= 0);
        Disturb(disturbance);
        Disturbed++;
        Finish(static () => false);
        Compare(casterBefore, CasterNow);

        if (IsInPlay())
        {
            scenario += ", cast again";
            Play(skill, static () => false);
            Compare(casterBefore, CasterNow);
        }

        Compare(battleBefore, () =>
        {
            arena.RemoveSummonsAndLoot();
            return Leftovers.InBattle();
        });
        CompareHero();
    }

    /// <summary>A storm or a curse may last as long as its caster, but no longer.</summary>
    private void CompareHero()
    {
        if (Leftovers.OnHero(arena.Hero).SequenceEqual(freshHero))
            return;

        Disturb(Disturbance.Kill);
        Compare(freshHero, () => Leftovers.OnHero(arena.Hero));
    }

    private bool IsInPlay() => caster is { IsDead: false, IsEnabled: true };

    private IEnumerable<string> CasterNow() => IsInPlay() ? Leftovers.OnCaster(caster) : [];

    private void Respawn()
    {
        arena.RemoveSummonsAndLoot();
        GameObjectSpawner.ClearPool(EPool.Temporary, useEffect: false);
        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: false);
        SlowMotion.Reset();
        arena.Hero.StatusEngine.ClearAllStatuses();
        arena.Hero.SetPosition(SkillArena.HeroPlace);
        caster = arena.AddCaster(address);
        host.Run(0.1);
    }

    /// <summary>Casts, and plays until the cast is over or the condition holds.</summary>
    private void Play(int skill, Func<bool> until)
    {
        host.RunUntil(() => caster.FindClosestTarget() != null, atMost: 1);
        if (!caster.SkillEngine.CastSkill(skill))
            Report("the skill cannot be cast");
        Finish(until);
    }

    private void Finish(Func<bool> until)
    {
        if (host.RunUntil(() => until() || !caster.SkillEngine.IsBusy, LongestCast))
            return;

        Report("the cast never ends");
        caster.SkillEngine.CancelAllSkill();
    }

    private void Disturb(Disturbance disturbance)
    {
        if (!IsInPlay())
            return;

        switch (disturbance)
        {
            case Disturbance.Stun or Disturbance.Freeze:
                EStatus status = disturbance == Disturbance.Stun ? EStatus.Stun : EStatus.FreezeControl;
                caster.StatusEngine.AddStatus(arena.Hero, status, this)?.SetDuration(DisturbedSeconds);
                break;
            case Disturbance.Pause:
                RunWhile(Pause.Hold());
                RunWhile(caster.Locks.Activity.Hold());
                break;
            case Disturbance.Interrupt:
                caster.SkillEngine.InterruptCurrentSkill();
                break;
            case Disturbance.Kill:
                // A guild boss would rise again and begin a new attack.
                caster.Stats.RemoveStat(StatKey.Revive);
                caster.HealthHandler!.SetHealth(0);
                break;
            case Disturbance.SwitchOff:
                caster.SetActive(false);
                RunWhile(new DisposeAction(() => caster.SetActive(true)));
                break;
            case Disturbance.LoseTarget:
                RunWhile(arena.Hero.Locks.Targeting.Hold());
                break;
            case Disturbance.KillHero:
                KillAndReviveHero();
                break;
        }
    }

    private void KillAndReviveHero()
    {
        Character hero = arena.Hero;
        hero.HealthHandler!.SetHealth(0);
        if (!host.RunUntil(() => hero is { IsDead: true, CanFocusOn: false }, LongestAftermath))
            Report("the hero stays a target after his death");

        Task revival = hero.Revive(SkillArena.HeroPlace);
        host.RunUntil(() => revival.IsCompleted, LongestAftermath);
        hero.IsVulnerable = false;
    }

    private void RunWhile(IDisposable hold)
    {
        using (hold)
            host.Run(DisturbedSeconds);
    }

    /// <summary>Gives bursts, bullets and effects the time to end, then reports what is still not as it was.</summary>
    private void Compare(string[] before, Func<IEnumerable<string>> now)
    {
        for (float waited = 0; waited < LongestAftermath && now().Except(before).Any(); waited += SecondsBetweenLooks)
            host.Run(SecondsBetweenLooks);

        foreach (string leftover in now().Except(before))
            Report($"left {leftover}");
    }

    private void Report(string finding) => findings.Add($"{address}, {scenario}: {finding}");
}
