namespace Game.Battle;

/// <summary>What a button of the battle does for the actor who registers it.</summary>
public sealed record ControlAction
{
    public Action? OnTriggered { get; init; }

    public Action? OnReleased { get; init; }

    /// <summary>The name of the picture on the button, "" for the button's own.</summary>
    public string Texture { get; init; } = "";

    public CoolDownConfig? CoolDown { get; init; }

    /// <summary>How often the skill can still be cast, to be shown on the button; null for a skill without such a limit.</summary>
    public Func<int>? CastsLeft { get; init; }
}

/// <summary>How a button follows the skill that it casts.</summary>
/// <param name="Skill">Whose rest is shown.</param>
/// <param name="IsDone">The cast is over: from now on the rest is shown.</param>
/// <param name="IsEmpty">There is no cast left: the button goes.</param>
public sealed record CoolDownConfig(ISkill Skill, Func<bool> IsDone, Func<bool> IsEmpty)
{
    /// <summary>For the button that casts a skill of this actor; null if it has no such skill.</summary>
    public static CoolDownConfig? Of(ActorBase actor, int skillId = 0) => actor.SkillEngine.GetSkill(skillId) is { } skill
        ? new CoolDownConfig(skill, () => !skill.IsExecuting, () => skill is MultiTaskSkill { CastsLeft: 0 })
        : null;
}
