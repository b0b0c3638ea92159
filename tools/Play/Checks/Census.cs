namespace Play;

/// <summary>Counts what exists while the home screen is shown, to find what a battle has left behind.</summary>
internal static class Census
{
    /// <summary>Listeners and lasting objects by name. Those of the home screen's own widgets vary with the player's progress.</summary>
    public static Dictionary<string, int> Take(Host host)
    {
        Dictionary<string, int> counts = [];
        foreach ((string name, int listeners) in Messenger.Listeners)
            counts[$"listeners of {name}"] = counts.GetValueOrDefault($"listeners of {name}") + listeners;
        foreach ((string name, int objects) in Scenes.Lasting.Children.CountBy(static child => child.Name))
            counts[$"lasting objects named {name}"] = objects;
        foreach (string address in host.Copies.Addresses.Where(static address => !address.StartsWith("Common/") && !address.Contains("UI")))
            counts[$"copies of {address} in use"] = host.Copies.CountInUse(address);
        return counts;
    }

    public static IEnumerable<string> Leftovers(Dictionary<string, int> baseline, Dictionary<string, int> now)
    {
        if (GameTime.TIME_SCALE != 1)
            yield return $"a time scale of {GameTime.TIME_SCALE}";
        if (Pause.IsHeld)
            yield return "a pause";

        foreach ((string what, int count) in now.Where(entry => entry.Value > baseline.GetValueOrDefault(entry.Key, entry.Key.StartsWith("lasting") ? 1 : 0)))
            yield return $"{count} {what}";
    }
}
