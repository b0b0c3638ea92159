using System.Diagnostics.CodeAnalysis;

namespace Game.Battle;

/// <summary>Bamboom: the attack that the wood boss has in every look.</summary>
[method: SetsRequiredMembers]
public sealed class BG_WoodSkill3(int id, string name, params BaseTask[] attack) : BossSkill(id, name, attack);
