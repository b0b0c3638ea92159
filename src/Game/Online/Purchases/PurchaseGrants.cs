using Game.Data;

namespace Game.Online;

/// <summary>
/// What each product gives. A feature adds one line for each of its products when the game is built. Goods are given only
/// here, never in a screen's callback, because a delivery can arrive after the screen has closed or at the next start.
/// </summary>
public sealed class PurchaseGrants
{
    private readonly Dictionary<string, PurchaseGrant> lines = [];

    public IReadOnlyCollection<string> Products => lines.Keys;

    /// <param name="product">The id of its row in IapConfig.</param>
    /// <param name="canBuy">Whether it can be bought now with the given context. Buttons ask in every frame.</param>
    /// <param name="grant">
    /// Credits with <see cref="Rewards.Grant(IEnumerable{LootParams}, float, bool)"/>, records the purchase in the feature's
    /// save section and returns the loot. It must work even if the offer has ended since. For a context that it cannot serve
    /// it throws before it credits anything; the delivery is then tried again at the next start.
    /// </param>
    public void Add(string product, Func<string, bool> canBuy, Func<string, IReadOnlyList<LootParams>> grant) =>
        lines.Add(product, new PurchaseGrant(canBuy, grant));

    public PurchaseGrant? Find(string product) => lines.GetValueOrDefault(product);

    /// <summary>For the content check: products without a line, and lines without a product.</summary>
    public IEnumerable<TableProblem> FindProblems(IapConfigTable table) =>
    [
        .. table.Rows.Where(row => Find(row.Id) == null).Select(row => Problem(table, row.Id, "no feature grants it; add its line to PurchaseGrants")),
        .. Products.Where(product => table.FindPackage(product) == null).Select(product => Problem(table, product, "PurchaseGrants has a line for it, but the table has no row")),
    ];

    private static TableProblem Problem(IapConfigTable table, string product, string message) => new(table.Files[0], 0, product, null, $"{product}: {message}");
}
