namespace Game.Battle;

public enum EHitResult
{
    Failed = 0,
    Success = 1,
}

/// <summary>Turns an incoming hit into the final damage and applies it.</summary>
public interface IDamageHandler
{
    /// <param name="damageDealer">The object that hit.</param>
    /// <param name="damageSourceOrigin">Is not changed.</param>
    /// <param name="outDamage">The copy that was worked on, also of a refused hit.</param>
    EHitResult GetHit(IDamageDealer? damageDealer, DamageSource damageSourceOrigin, out DamageSource outDamage);
}
