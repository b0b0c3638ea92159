using Game.Data;

namespace Game.Battle;

/// <summary>Raises its holder's spines as a warning, whatever else the holder is doing, and then fires them.</summary>
public sealed class BristleShooter : EnemyWeapon
{
    private const int Track = 3;

    /// <summary>Seconds.</summary>
    public required ValueConfigSearch Warning { get; init; }

    protected override async Task TriggerPattern(EnemyAttack attack)
    {
        Character.AnimationHandler?.SetAnimation(Track, "bristle", false);
        await Character.SkillWork.Wait(Warning.For(Character));
        await base.TriggerPattern(attack);
    }
}
