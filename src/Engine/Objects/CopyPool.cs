namespace Engine;

/// <summary>
/// A pool for small, frequent objects. Copies are handed out inactive and reset to the state of their template.
/// Deactivating a copy returns it. To keep a reference beyond the current frame, keep its <c>Ref()</c>.
/// </summary>
public sealed class CopyPool(Templates templates)
{
    private readonly Dictionary<string, Shelf> shelves = [];

    /// <summary>The parent of copies without another parent.</summary>
    private SceneObject Home => field ??= Host.Current.Scenes.Lasting.Add(new SceneObject("Copies"));

    public IReadOnlyCollection<string> Addresses => shelves.Keys;

    public SceneObject Take(string address)
    {
        Shelf shelf = ShelfOf(address);
        while (shelf.Free.TryDequeue(out CopyState? state))
        {
            state.IsFree = false;
            if (!state.Root.IsAlive)
            {
                shelf.All.Remove(state);
                continue;
            }

            state.Restore(Home);
            return state.Root;
        }

        return Build(address, shelf).Root;
    }

    /// <summary>Creates copies in advance, to avoid a delay later.</summary>
    public void Prepare(string address, int count)
    {
        Shelf shelf = ShelfOf(address);
        while (shelf.Free.Count < count)
        {
            CopyState state = Build(address, shelf);
            state.IsFree = true;
            shelf.Free.Enqueue(state);
        }
    }

    public int CountFree(string address) => shelves.TryGetValue(address, out Shelf? shelf) ? shelf.Free.Count : 0;

    public int CountInUse(string address) => shelves.TryGetValue(address, out Shelf? shelf) ? shelf.All.Count(static state => !state.IsFree && state.Root.IsAlive) : 0;

    /// <summary>Adds all copies of an address that are in use to a list.</summary>
    public void FindInUse(string address, List<SceneObject> found)
    {
        foreach (CopyState state in shelves.GetValueOrDefault(address)?.All ?? [])
        {
            if (!state.IsFree && state.Root.IsActiveInScene)
                found.Add(state.Root);
        }
    }

    /// <summary>Returns all copies of an address, including those that were handed out and never activated.</summary>
    public void GiveBackAll(string address)
    {
        if (!shelves.TryGetValue(address, out Shelf? shelf))
            return;

        foreach (CopyState state in shelf.All.ToArray())
        {
            state.Root.SetActive(false);
            state.GiveBack();
        }
    }

    /// <summary>Destroys all copies of an address, used or not.</summary>
    public void Clear(string address)
    {
        if (!shelves.Remove(address, out Shelf? shelf))
            return;

        foreach (CopyState state in shelf.All)
            state.Root.Destroy();
    }

    private CopyState Build(string address, Shelf shelf)
    {
        // Copies may have been destroyed together with their parent.
        shelf.All.RemoveAll(static state => !state.Root.IsAlive);

        SceneObject root = templates.Create(address);
        root.SetActive(false);
        Home.Add(root);

        // Captured after <c>OnCreated</c>, which runs only once, and before the first caller changes the copy.
        CopyState state = new(root, shelf.Free);
        root.Copy = state;
        shelf.All.Add(state);
        return state;
    }

    private Shelf ShelfOf(string address)
    {
        if (!shelves.TryGetValue(address, out Shelf? shelf))
            shelves[address] = shelf = new Shelf();

        return shelf;
    }

    private sealed class Shelf
    {
        public readonly Queue<CopyState> Free = [];
        public readonly List<CopyState> All = [];
    }
}
