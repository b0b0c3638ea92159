namespace Game.Data;

/// <summary>What a card can build on, and a hero may lack.</summary>
public enum ECardNeed
{
    Drone,

    /// <summary>Something that goes on healing the hero, and heals more with a healing bonus.</summary>
    Healing,

    /// <summary>Critical damage below its limit.</summary>
    CritDmg,
}
