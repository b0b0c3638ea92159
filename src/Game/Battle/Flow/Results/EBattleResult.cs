namespace Game.Battle;

/// <summary>How a battle ended. The names are part of text keys.</summary>
public enum EBattleResult
{
    Win = 0,
    Lose = 1,
}
