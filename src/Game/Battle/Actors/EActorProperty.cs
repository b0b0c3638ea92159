namespace Game.Battle;

/// <summary>What is remembered about one actor, as numbers.</summary>
public enum EActorProperty
{
    /// <summary>1 while the actor is dead.</summary>
    Dead = 0,

    Stun = 1,

    /// <summary>Only who has 1 here can be hurt: whoever spawns an actor sets it.</summary>
    Vulnerable = 2,

    Visible = 3,

    /// <summary>Per cent of its usual weight with which the hero falls; 0 for the usual.</summary>
    FallDrag = 4,

    /// <summary>0 hides the actor from all who aim.</summary>
    Trackable = 5,

    LastGravityScale = 6,
    IsTrappedBySpiderWeb = 7,
}
