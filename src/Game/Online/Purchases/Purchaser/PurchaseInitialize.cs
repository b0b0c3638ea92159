namespace Game.Online;

/// <summary>The store has answered the initialisation.</summary>
public readonly record struct PurchaseInitialize(InitializationStatus Status);
