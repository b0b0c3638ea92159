using System.Numerics;

namespace Engine;

/// <summary>Sorts the world's graphics, raises their visibility events, and draws them.</summary>
public sealed class Renderer
{
    /// <summary>World units per art unit.</summary>
    public const float ART_UNIT = 0.01f;

    private readonly Host host;
    private readonly List<Graphic> graphics = [];
    private readonly List<Graphic> changed = [];
    private uint lastNumber;

    internal Renderer(Host host)
    {
        this.host = host;
        host.Add(FramePhase.End, "visibility", _ => CheckVisibility());
    }

    /// <summary>Draws on top of the world in window pixels, for screens.</summary>
    public event Action<Batch>? DrawnOver;

    /// <summary>All graphics of the world, from back to front.</summary>
    public IReadOnlyList<Graphic> Graphics => graphics;

    /// <summary>Draws a frame of the world and everything on top of it.</summary>
    public void Draw(Batch batch)
    {
        batch.Begin();
        Camera camera = host.Camera;

        using (batch.Space(camera.View, ART_UNIT))
        {
            // Interpolated positions may differ slightly from those that the bounds are calculated from.
            Bounds seen = camera.DrawnArea.GrownBy(0.5f);

            for (int i = 0; i < graphics.Count; i++)
            {
                if (graphics[i].Bounds.Overlaps(seen))
                    Draw(graphics[i], batch);
            }

            camera.DrawFlash(batch);
        }

        DrawnOver?.Invoke(batch);
        batch.End();
    }

    internal void Add(Graphic graphic)
    {
        graphic.SortKey = KeyOf(graphic, ++lastNumber);
        graphics.Insert(~IndexOf(graphic.SortKey), graphic);
    }

    internal void Remove(Graphic graphic)
    {
        int index = IndexOf(graphic.SortKey);

        if (index >= 0)
            graphics.RemoveAt(index);
    }

    internal void Resort(Graphic graphic)
    {
        Remove(graphic);
        Add(graphic);
    }

    private void CheckVisibility()
    {
        Camera camera = host.Camera;

        for (int i = 0; i < graphics.Count; i++)
        {
            Graphic graphic = graphics[i];

            if (!graphic.IsWatched || graphic.WasVisible == camera.Sees(graphic.Bounds))
                continue;

            graphic.WasVisible = !graphic.WasVisible;
            changed.Add(graphic);
        }

        // A listener may disable graphics, so events are raised from a separate list.
        for (int i = 0; i < changed.Count; i++)
        {
            try
            {
                if (changed[i].IsEnabled)
                    changed[i].ReportVisibility();
            }
            catch (Exception error)
            {
                changed[i].Fail(error);
            }
        }

        changed.Clear();
    }

    private static void Draw(Graphic graphic, Batch batch)
    {
        try
        {
            graphic.Draw(batch);
        }
        catch (Exception error)
        {
            graphic.Fail(error);
        }
    }

    private int IndexOf(ulong key)
    {
        int low = 0;
        int high = graphics.Count - 1;

        while (low <= high)
        {
            int middle = (low + high) / 2;
            ulong found = graphics[middle].SortKey;

            if (found == key)
                return middle;

            if (found < key)
                low = middle + 1;
            else
                high = middle - 1;
        }

        return ~low;
    }

    private static ulong KeyOf(Graphic graphic, uint number)
    {
        const int LAYERS = 1 << 11;
        const int ORDERS = 1 << 19;
        ulong layer = (ulong)(Math.Clamp(graphic.DrawLayer, -LAYERS, LAYERS - 1) + LAYERS);
        ulong order = (ulong)(Math.Clamp(graphic.Order, -ORDERS, ORDERS - 1) + ORDERS);
        return layer << 52 | order << 32 | number;
    }
}

public sealed partial class Host
{
    /// <summary>Tracks and draws the visible graphics of the world.</summary>
    public Renderer Renderer => field ??= new Renderer(this);

    /// <summary>The host's only camera. It survives scene changes.</summary>
    public Camera Camera => field is { IsAlive: true } ? field : field = Scenes.Lasting.Add(new Camera(this));
}
