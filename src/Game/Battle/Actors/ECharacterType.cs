namespace Game.Battle;

/// <summary>The types of objects that can be hit. Target searches combine several.</summary>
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

    /// <summary>Can be hurt by every actor.</summary>
    Damageable = 128,

    /// <summary>Everything that the hero's side fights.</summary>
    Foes = Enemy | Boss | Tower | BossGuild,
}
