/*
 * Pairs effect names from CardEffects with the tests that decide when they show. Hit cues compare
 * the hit with the buff's caster or the defender's state, jump cues look only at the mover, and
 * Medic passes no test of its own.
 */
namespace Game.Battle;

/// <summary>Effects for the moments in which a card that only changes a number makes a difference.</summary>
internal static class CardCues
{
    public static HitCue Dodge() => new(CardEffects.Dodge, static (buff, hit) => hit.Defender == buff.Caster && hit.DamageType == EDamage.Missed);

    public static HitCue HeavyCritical() => new(CardEffects.HeavyCritical, static (buff, hit) => hit.Attacker == buff.Caster && hit.IsCrit);

    public static HitCue HeadShot() => new(CardEffects.HeadShot, static (buff, hit) => hit.Attacker == buff.Caster && hit.DamageType == EDamage.HeadShot);

    /// <summary>
    /// The cast throws for a buff that is not an AssassinBuff.
    /// </summary>
    public static HitCue Backstab() => new(CardEffects.Backstab, static (buff, hit) => ((AssassinBuff)buff).IsFromBehind(hit));

    /// <summary>
    /// Ignores the attacker; the defender must already count as dead when the hit is tested.
    /// </summary>
    public static HitCue Gold() => new(CardEffects.Gold, static (_, hit) => hit.Defender is EnemyBase { IsDead: true });

    /// <summary>
    /// With a MaxJump of 1 this holds for the same jump as Spring.
    /// </summary>
    public static JumpCue LastJump() => new(CardEffects.ExtraJump, static move => move.JumpIndex == move.MaxJump);

    public static JumpCue Spring() => new(CardEffects.Spring, static move => move.JumpIndex == 1);

    public static HealCue Medic() => new(CardEffects.Medic);
}
