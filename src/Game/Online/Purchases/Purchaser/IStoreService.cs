namespace Game.Online;

/// <summary>A platform's store. A failure is the exception of the returned task.</summary>
public interface IStoreService
{
    /// <summary>A purchase was paid. Raised on the frame, possibly late or more than once.</summary>
    event Action<StoreTransaction>? Delivered;

    /// <summary>It charges no money, and the buy buttons say so.</summary>
    bool IsDemo { get; }

    /// <param name="catalog">A real store has its own prices and ignores those of the catalogue.</param>
    Task<StoreStart> Initialize(IReadOnlyList<ProductData> catalog);

    /// <summary>Asks the player to pay. The goods come by <see cref="Delivered"/>.</summary>
    /// <exception cref="StoreException">Nothing was charged.</exception>
    Task Purchase(string productId);

    /// <summary>Finishes a transaction; it is never delivered again.</summary>
    Task Confirm(string transactionId);
}
