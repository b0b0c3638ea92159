namespace Game.Online;

/// <summary>A collection below one user's document, such as "UserData", the user's id, "Data".</summary>
public readonly record struct DocumentCollection(string CollectionId, string UserId, string UserCollectionId);
