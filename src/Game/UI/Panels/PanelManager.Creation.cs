using Game.Core;

namespace Game.UI;

/// <summary>Panels are created by class, or by an address that ends with the name of the class.</summary>
public sealed partial class PanelManager
{
    private static readonly Dictionary<string, Type> Known = typeof(PanelManager).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Panel)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    /// <summary>The classes of all panels of the game.</summary>
    public static IEnumerable<Type> PanelTypes => Known.Values;

    /// <summary>Creates and shows it.</summary>
    public static T Open<T>(Action<T>? show = null) where T : Panel
    {
        T panel = Create<T>();
        if (show == null)
            panel.Show();
        else
            show(panel);
        return panel;
    }

    /// <summary>Creates a panel without showing it. Everything it needs is in memory, so nothing is awaited.</summary>
    public static T Create<T>() where T : Panel => (T)Create(typeof(T));

    public static Panel Create(Type type) => Prepared((Panel)Host.Current.Create(type));

    /// <summary>The same for a panel that was built by hand.</summary>
    public static T Create<T>(T panel) where T : Panel => (T)Prepared(panel);

    public static async Task<T> CreateAsync<T>() where T : Panel => (T)await CreateAsync(typeof(T));

    /// <summary>Creates a panel by its address and gives it as its class or as an interface of it.</summary>
    public static async Task<T> CreateAsync<T>(string address) where T : class
    {
        Panel panel = await CreateAsync(address);
        if (panel is T asked)
            return asked;

        panel.Destroy();
        throw new InvalidOperationException($"The panel \"{address}\" is no {typeof(T).Name}.");
    }

    /// <summary>
    /// Creates a panel by an address that ends with its class name, for rooms that cannot name the class; otherwise use <see
    /// cref="Open{T}"/>. An unknown address gives a placeholder panel. Between two scenes the task is cancelled.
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

    /// <summary>Hands the panel over when it is ready.</summary>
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
