namespace Game.Data;

/// <summary>The kinds of chest, in the shop and after a boss.</summary>
public enum EChest
{
    Silver = 0,
    Golden = 1,
    Golden10 = 2,
    Hero = 3,
    Hero10 = 4,
}
