namespace Game.UI;

/// <summary>
/// The registry of cheats. It exists only in a developer's game, so a feature adds its own in <c>Connect</c> with
/// <c>host.Find&lt;Cheats&gt;()?.Add(...)</c>.
/// </summary>
public sealed class Cheats
{
    private readonly List<Cheat> buttons = [];
    private readonly List<(Type Screen, Func<Panel, UICheat> Create)> widgets = [];

    public IEnumerable<Cheat> Buttons => buttons.OrderBy(static cheat => cheat.Order);

    /// <summary>Adds a button to the list of the home screen and the battle.</summary>
    public void Add(int order, string label, Action run, bool keepsListOpen = false) => buttons.Add(new Cheat(order, label, run, keepsListOpen));

    /// <summary>Adds a widget to the cheats of one screen.</summary>
    public void Add<TScreen>(Func<TScreen, UICheat> create) where TScreen : Panel => widgets.Add((typeof(TScreen), screen => create((TScreen)screen)));

    public bool HasWidgets(Panel screen) => widgets.Exists(widget => widget.Screen.IsInstanceOfType(screen));

    public IEnumerable<UICheat> CreateWidgets(Panel screen) =>
        widgets.Where(widget => widget.Screen.IsInstanceOfType(screen)).Select(widget => widget.Create(screen));
}
