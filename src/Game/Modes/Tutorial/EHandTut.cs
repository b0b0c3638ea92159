namespace Game.Modes;

/// <summary>The controls of the battle at which a prompt can point.</summary>
public enum EHandTut
{
    MovePad = 0,
    JumpButton = 1,
    SkillButton = 2,
}
