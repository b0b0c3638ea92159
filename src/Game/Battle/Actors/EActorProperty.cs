namespace Game.Battle;

/// <summary>The numeric properties of an actor.</summary>
public enum EActorProperty
{
    /// <summary>1 while the actor is dead.</summary>
    Dead = 0,

    Stun = 1,

    /// <summary>1 if the actor can be hurt. Set by the code that spawns it.</summary>
    Vulnerable = 2,

    Visible = 3,

    /// <summary>The percentage of its usual weight with which the hero falls; 0 for the usual weight.</summary>
    FallDrag = 4,

    /// <summary>0 hides the actor from target searches.</summary>
    Trackable = 5,

    LastGravityScale = 6,
    IsTrappedBySpiderWeb = 7,
}
