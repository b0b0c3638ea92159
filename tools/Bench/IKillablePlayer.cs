namespace Bench;

/// <summary>A game that takes random steps by its seed, for <see cref="TwinKills{T}"/>.</summary>
internal interface IKillablePlayer<TSelf> : IDisposable where TSelf : IKillablePlayer<TSelf>
{
    /// <param name="seed">Decides the steps.</param>
    /// <param name="folder">Where it saves.</param>
    /// <param name="isPaced">True for the game that is killed: its frames should take some real time.</param>
    static abstract TSelf Start(ulong seed, string folder, bool isPaced);

    /// <summary>What the running game's player owns.</summary>
    static abstract string Holdings();

    /// <summary>The same after a new start on the files of a killed game.</summary>
    static abstract string HoldingsAfterRestart(string folder);

    void Step();
}
