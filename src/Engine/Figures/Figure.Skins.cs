namespace Engine;

/// <summary>What the figure wears, and flashes that show a hit.</summary>
public sealed partial class Figure
{
    private const float FlashSeconds = 0.06f;

    // Keeps rapid hits from turning the figure permanently white.
    private const float FlashPause = 0.1f;

    /// <summary>The name of the skin on the lowest layer; "" for none.</summary>
    public string Skin => worn.Count > 0 && worn[0].Layer == 0 ? worn[0].Name : "";

    /// <summary>Puts a skin on, in place of the one on its layer.</summary>
    public void Wear(string name)
    {
        if (Skeleton.Skin(name) is not { } skin)
        {
            Logger.Missing($"[Figure] \"{Skeleton.Name}\" has no skin \"{name}\".");
            return;
        }

        worn.RemoveAll(other => other.Layer == skin.Layer);
        int place = worn.FindIndex(other => other.Layer > skin.Layer);
        worn.Insert(place < 0 ? worn.Count : place, skin);
        look = Skeleton.LookIn(worn);
    }

    public void TakeOff(int layer)
    {
        worn.RemoveAll(skin => skin.Layer == layer);
        look = Skeleton.LookIn(worn);
    }

    /// <summary>All white for a moment, as after a hit.</summary>
    public void Flash()
    {
        if (flash <= -FlashPause)
            flash = FlashSeconds;
    }
}
