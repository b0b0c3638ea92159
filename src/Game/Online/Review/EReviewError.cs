namespace Game.Online;

/// <summary>The answer of a review service.</summary>
public enum EReviewError
{
    NoError,

    /// <summary>The game is in no store.</summary>
    StoreNotFound,
}
