using Game.Data;

namespace Game.Battle;

/// <summary>A skill whose cooldown is drawn after each cast: a whole number of seconds between two bounds, both included.</summary>
public sealed class MultiTaskSkillRandomCooldown(int id) : MultiTaskSkill(id)
{
    public required ValueConfigSearch MinRandom { get; init; }

    public required ValueConfigSearch MaxRandom { get; init; }

    public override void Initialize(ActorBase actor)
    {
        base.Initialize(actor);
        OnCooldownComplete();
    }

    protected override void OnCooldownComplete() =>
        GetCooldownStat().BaseValue = Dice.Range(MinRandom.IntFor(Caster!), MaxRandom.IntFor(Caster!) + 1);
}
