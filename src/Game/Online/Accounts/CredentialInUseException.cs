namespace Game.Online;

/// <summary>The credential belongs to another account of the game already.</summary>
public sealed class CredentialInUseException() : Exception("This credential is already associated with a different user account.");
