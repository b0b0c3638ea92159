namespace Game.Battle;

/// <summary>What somebody could do at one moment.</summary>
public sealed record CharacterStat(int HealthPoint, float MoveSpeed, float JumpPower, float AttackDamage, int Coin);
