namespace Game.Online;

/// <summary>Lets the player sign in at a provider.</summary>
public interface ISignInHandler
{
    /// <summary>Null when the player cancels; any other failure is the task's exception.</summary>
    Task<ProviderAccount?> SignIn(ESignInProvider provider);
}
