using System.Diagnostics.CodeAnalysis;
using Game.Data;

namespace Game.Battle;

/// <summary>An attack that a guild boss has only from the look named in its row "Name_Unlock".</summary>
[method: SetsRequiredMembers]
public sealed class BossGuildMultiTaskSkill(int id, string name, params BaseTask[] attack) : BossSkill(id, name, attack)
{
    private readonly ValueConfigSearch levelUnlockable = new($"[{{0}}]{name}_Unlock");

    public override bool CanCast => Caster is { } boss && boss.GetStatValue(StatKey.BossGuildLevel) >= levelUnlockable.IntFor(boss) && base.CanCast;
}
