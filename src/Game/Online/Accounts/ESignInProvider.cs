namespace Game.Online;

/// <summary>The outside accounts that a player can link.</summary>
public enum ESignInProvider
{
    DemoA,
    DemoB,

    /// <summary>No screen offers it.</summary>
    DemoC,
}
