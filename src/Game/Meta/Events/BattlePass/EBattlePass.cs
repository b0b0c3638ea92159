namespace Game.Meta;

/// <summary>The two tracks of the battle pass.</summary>
public enum EBattlePass
{
    Free = 0,
    Premium = 1,
}
