using System.Diagnostics.CodeAnalysis;
using Game.Data;

namespace Game.Battle;

/// <summary>Hexagem: a boss's attack that waits its "_Cooldown" before the first cast, and its "_LaterCooldown" after every cast.</summary>
public sealed class Boss10001MultiTaskSkill2 : BossSkill
{
    private readonly ValueConfigSearch cooldownSecond;

    /// <summary>Cooldowns started so far.</summary>
    private int currentIndex;

    [SetsRequiredMembers]
    public Boss10001MultiTaskSkill2(int id, string name, params BaseTask[] attack)
        : base(id, name, attack) => cooldownSecond = new($"[{{0}}]{name}_LaterCooldown");

    public override void Initialize(ActorBase actor)
    {
        currentIndex = 0;
        base.Initialize(actor);

        // Other boss attacks skip their first cooldown.
        SetCoolDown(0);
    }

    public override void StartCooldown()
    {
        base.StartCooldown();
        if (++currentIndex == 1 || Caster is not { } caster)
            return;

        GetCooldownStat().BaseValue = cooldownSecond.IntFor(caster);
        GetCooldownStat().RecalculateValue();
    }
}
