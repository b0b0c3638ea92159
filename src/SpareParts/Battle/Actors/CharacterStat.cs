namespace Game.Battle;

/// <summary>The main numbers of a character at one moment.</summary>
public sealed record CharacterStat(int HealthPoint, float MoveSpeed, float JumpPower, float AttackDamage, int Coin);
