using Game.Data;

namespace Game.Battle;

/// <summary>Gives one more jump in the air.</summary>
public sealed class TripleJumpBuff() : StatBuff(StatKey.JumpCount);
