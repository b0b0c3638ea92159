using Game.Core;

namespace Game.UI;

/// <summary>Creates panels by class, or by an address that ends with the class name.</summary>
public sealed partial class PanelManager
{
    private static readonly Dictionary<string, Type> Known = typeof(PanelManager).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Panel)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    /// <summary>The classes of all panels of the game.</summary>
    public static IEnumerable<Type> PanelTypes => Known.Values;

    /// <summary>Creates and shows a panel.</summary>
    public static T Open<T>(Action<T>? show = null) where T : Panel
    {
        T panel = Create<T>();
        if (show == null)
            panel.Show();
        else
            show(panel);
        return panel;
    }

    /// <summary>Creates a panel without showing it. This is synchronous, as everything it needs is in memory.</summary>
    public static T Create<T>() where T : Panel => (T)Create(typeof(T));

    public static Panel Create(Type type) => Prepared((Panel)Host.Current.Create(type));

    /// <summary>Prepares a panel that was created by the caller.</summary>
    public static T Create<T>(T panel) where T : Panel => (T)Prepared(panel);

    public static async Task<T> CreateAsync<T>() where T : Panel => (T)await CreateAsync(typeof(T));

    /// <summary>Creates a panel by its address and returns it as its class or one of its interfaces.</summary>
    public static async Task<T> CreateAsync<T>(string address) where T : class
    {
        Panel panel = await CreateAsync(address);
        if (panel is T asked)
            return asked;

        panel.Destroy();
        throw new InvalidOperationException($"The panel \"{address}\" is no {typeof(T).Name}.");
    }

    /// <summary>
    /// Creates a panel by its address, for code that cannot refer to the class. Otherwise use
    /// <see cref="Open{T}"/>. An unknown address creates a placeholder panel. The task is cancelled during a scene
    /// change.
    /// </summary>
    public static Task<Panel> CreateAsync(string address)
    {
        if (!Known.TryGetValue(address[(address.LastIndexOf('/') + 1)..], out Type? type))
        {
            Logger.Missing($"There is no panel \"{address}\".");
            type = typeof(UIMissingPanel);
        }

        return CreateAsync(type);
    }

    public static Task<Panel> CreateAsync(Type type)
    {
        if (Instance == null)
            return Task.FromCanceled<Panel>(new CancellationToken(canceled: true));

        try
        {
            return Task.FromResult(Create(type));
        }
        catch (Exception error)
        {
            return Task.FromException<Panel>(error);
        }
    }

    /// <summary>Creates a panel by its address and passes it to a callback.</summary>
    public static void Create(string address, Action<Panel> created) => HandOver(CreateAsync(address), created);

    public static void Create(Type type, Action<Panel> created) => HandOver(CreateAsync(type), created);

    /// <summary>The class of the panel with this address.</summary>
    internal static Type TypeAt(string address) => Known[address[(address.LastIndexOf('/') + 1)..]];

    private static void HandOver(Task<Panel> creating, Action<Panel> created)
    {
        Instance?.Run(HandOver());

        async Task HandOver() => created(await creating);
    }

    private static Panel Prepared(Panel panel)
    {
        PanelManager manager = Instance ?? throw new InvalidOperationException($"{panel.Name} cannot be opened between two scenes.");
        (panel.IsAboveWaiting ? manager.FrontCanvas : manager.Object).Add(panel);
        try
        {
            panel.Prepare();
            panel.PostInit();
            return panel;
        }
        catch
        {
            panel.Destroy();
            throw;
        }
    }
}
