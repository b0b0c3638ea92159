/*
 * Lowers the cooldown of each skill of the wearer's drone. Play handles drones whose passives are
 * already in the engine, and the DroneSpawn event handles those that come later; both end in
 * Shorten. Each added modifier is noted in shortened, so that Remove can take it off again.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Shortens the cooldowns of the wearer's drone, whichever of the two is created first.</summary>
public sealed class BoneBootPassive : SetPiecePassive
{
    private readonly TierValue cooldownDroneDecrease = new("[BoneBoot]Epic_CooldownDecrease", "[BoneBoot]Legendary_CooldownDecrease");
    private readonly List<(Stat Cooldown, StatModifier Modifier)> shortened = [];

    public override void Play()
    {
        foreach (BaseDronePassive item in Caster.PassiveEngine.Passives.OfType<BaseDronePassive>())
            Shorten(item.Drone);
    }

    public override void Remove()
    {
        foreach ((Stat cooldown, StatModifier modifier) in shortened)
            cooldown.RemoveModifier(modifier);
        base.Remove();
    }

    protected override void OnCreated() => Listen(EventKey.DroneSpawn, Shorten);

    private void Shorten(Character? spawned)
    {
        // A passive whose drone is still null fails the pattern here, as does a drone without a
        // skill engine.
        if (!IsAlive || !IsEpic || spawned is not Drone { SkillEngine: SkillEngine skills } drone || drone.Wearer != Caster)
            return;

        foreach (BaseSkill skill in skills.AllSkills)
        {
            StatModifier modifier = new(EStatMod.PercentAdd, -cooldownDroneDecrease.At(Rarity), this);
            skill.AddModifierCooldown(modifier);
            shortened.Add((skill.GetCooldownStat(), modifier));
        }
    }
}
