namespace Game.UI;

/// <summary>The places for buttons around the gates.</summary>
public enum EHomePlace
{
    /// <summary>Small ones at the left edge, from top to bottom.</summary>
    Left,

    /// <summary>Offers at the right edge.</summary>
    Right,

    /// <summary>Large ones beside the play button.</summary>
    BottomLeft,
    BottomRight,
}

/// <summary>The registry of the home screen's buttons. Each feature adds its own at start-up.</summary>
public sealed class HomeButtons
{
    /// <summary>The name by which the home screen finds the shop's button.</summary>
    public const string ShopButtonName = "ButtonShop";

    private readonly List<(EHomePlace Place, int Order, Func<Widget> Create)> buttons = [];

    /// <param name="place">The place on the home screen.</param>
    /// <param name="order">Low numbers come first.</param>
    /// <param name="create">Creates the button for each visit of the home screen.</param>
    public void Add(EHomePlace place, int order, Func<Widget> create) => buttons.Add((place, order, create));

    public IEnumerable<Widget> Create(EHomePlace place) =>
        buttons.Where(one => one.Place == place).OrderBy(static one => one.Order).Select(static one => one.Create());
}
