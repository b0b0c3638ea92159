namespace Engine;

/// <summary>Skins, and the flash after a hit.</summary>
public sealed partial class Figure
{
    private const float FlashSeconds = 0.06f;

    // Prevents rapid hits from keeping the figure white.
    private const float FlashPause = 0.1f;

    /// <summary>The name of the skin on the lowest layer, or "" for none.</summary>
    public string Skin => worn.Count > 0 && worn[0].Layer == 0 ? worn[0].Name : "";

    /// <summary>Puts on a skin and replaces the one on the same layer.</summary>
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

    /// <summary>Turns the figure white for a moment, for example after a hit.</summary>
    public void Flash()
    {
        if (flash <= -FlashPause)
            flash = FlashSeconds;
    }
}
