namespace Game.Battle;

/// <summary>Kinds of what can be hit; targets are chosen by several at once.</summary>
[Flags]
public enum ECharacterType
{
    None = 0,
    Player = 1,
    Enemy = 2,
    Object = 4,
    Drone = 8,
    Boss = 16,
    Tower = 32,
    BossGuild = 64,

    /// <summary>May be hurt by everybody.</summary>
    Damageable = 128,

    /// <summary>All that the hero's side fights.</summary>
    Foes = Enemy | Boss | Tower | BossGuild,
}
