using System.Diagnostics.CodeAnalysis;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// One attack in a boss's fixed order: it faces the hero, runs its steps and rests. Its rows start with its name:
/// "Leap_From" is the time of the fight before which it is skipped, "Leap_Rest" the pause after it.
/// </summary>
public class BossSkill : MultiTaskSkill
{
    /// <summary>The animation in which a <see cref="Leap"/> lands.</summary>
    public const string Grounding = "jump/grounding";

    private readonly ValueConfigSearch from;

    [SetsRequiredMembers]
    public BossSkill(int id, string name, params BaseTask[] attack)
        : base(id)
    {
        Name = name;
        from = new($"[{{0}}]{name}_From", 0);
        CooldownSkillValue = new($"[{{0}}]{name}_Cooldown", 0);
        Steps =
        [
            new ActorLookAtTargetTask(),
            .. attack,
            // A boss that has dashed or leapt past the hero would otherwise rest with its head in a wall.
            new ActorLookAtTargetTask(),
            new ActorRestTask(new($"[{{0}}]{name}_Rest")) { Meanwhile = [new ActorSetAnimationTask("idle") { IsLoop = true }] },
        ];
    }

    public string Name { get; }

    /// <summary>The attack is skipped while this returns false.</summary>
    public Func<bool>? Condition { get; init; }

    public override bool CanCast => base.CanCast && Condition?.Invoke() != false;

    /// <summary>A leap onto a mark below the hero. The body does not hurt on the way, so that the marked shock is the only danger.</summary>
    public static BossSkill Leap(int id, float bodyWidth, string sound)
    {
        ActorJumpToTargetTask flight = new() { DurationJump = new("[{0}]Leap_Duration") };
        GroundShockTask shock = new() { Animation = Grounding, Radius = new("[{0}]Leap_Radius"), Dmg = new("[{0}]Leap_Dmg") };

        return new(id, "Leap",
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true },
            new MarkLandingTask(flight, shock.Radius) { BodyWidth = bodyWidth, Meanwhile = [new PlaySoundTask(sound)] },
            new SetBodyContactTask(hurts: false),
            flight,
            shock,
            new SetBodyContactTask(hurts: true));
    }

    public override void Initialize(ActorBase actor)
    {
        base.Initialize(actor);

        // The cooldown is the pause between two casts, so it has passed already when the start cooldown ends.
        SetCoolDown(GetCoolDown());
        SetStartCooldown(new Stat(from.For(actor)));
    }
}
