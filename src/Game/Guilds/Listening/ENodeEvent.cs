namespace Game.Guilds;

public enum ENodeEvent
{
    /// <summary>Reports the node at once, also if it is missing, and then each new state that arrives.</summary>
    Value,

    /// <summary>Reports the existing children first; of a chat or log, the newest 200.</summary>
    ChildAdded,

    ChildRemoved,
}
