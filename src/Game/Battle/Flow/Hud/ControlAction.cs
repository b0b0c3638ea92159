namespace Game.Battle;

/// <summary>The action that an actor registers on a button of the battle.</summary>
public sealed record ControlAction
{
    public Action? OnTriggered { get; init; }

    public Action? OnReleased { get; init; }

    /// <summary>The name of the picture on the button, "" for the button's own.</summary>
    public string Texture { get; init; } = "";

    public CoolDownConfig? CoolDownConfig { get; init; }

    /// <summary>The remaining casts, to be shown on the button; null for a skill without a limit.</summary>
    public Func<int>? CastsLeft { get; init; }
}

/// <summary>Lets a button show the state of the skill that it casts.</summary>
/// <param name="Skill">The skill whose cooldown is shown.</param>
/// <param name="TriggerCoolDownCondition">Whether the cast is over, so that the cooldown is shown.</param>
/// <param name="DeactivateCondition">Whether no cast is left, so that the button disappears.</param>
public sealed record CoolDownConfig(ISkill Skill, Func<bool> TriggerCoolDownCondition, Func<bool> DeactivateCondition)
{
    /// <summary>Creates the configuration for a skill of this actor; null if it has no such skill.</summary>
    public static CoolDownConfig? Of(ActorBase actor, int skillId = 0) => actor.SkillEngine.GetSkill(skillId) is { } skill
        ? new CoolDownConfig(skill, () => !skill.IsExecuting, () => skill is MultiTaskSkill { CastsLeft: 0 })
        : null;
}
