using Game.Data;

namespace Game.Battle;

/// <summary>Events that give cards to actors.</summary>
public static class BuffEvents
{
    extension(EventKey)
    {
        /// <summary>Gives the actor a card and records it in the run.</summary>
        public static EventKey<ActorBase, EBuff> CastBuff => new(1);

        /// <summary>Gives the player's hero a card and records it in the run.</summary>
        public static EventKey<EBuff> CastBuffToMainPlayer => new(106);

        /// <summary>The player has picked a card in a choice of this type.</summary>
        public static EventKey<EPickBuffType> PickBuffDone => new(107);

        /// <summary>The player has picked a card; counted by missions.</summary>
        public static EventKey Action_ClaimBuff => new(30008);
    }
}
