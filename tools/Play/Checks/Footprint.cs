namespace Play;

/// <summary>What a running game holds while its home screen is shown.</summary>
/// <param name="Minutes">Since its start, in game time.</param>
/// <param name="Objects">In the scene and beyond it.</param>
/// <param name="Megabytes">Of managed memory in the whole process.</param>
public sealed record Footprint(double Minutes, int Objects, int Listeners, double Megabytes)
{
    public static Footprint Take() => new(
        RealTime.Now / 60,
        Scenes.Current.FindAllBelow<SceneObject>(withInactive: true).Count + Scenes.Lasting.FindAllBelow<SceneObject>(withInactive: true).Count,
        Messenger.Listeners.Sum(static entry => entry.Listeners),
        GC.GetTotalMemory(forceFullCollection: true) / 1024.0 / 1024);

    public override string ToString() => $"after {Minutes:0} minutes: {Objects} objects, {Listeners} listeners, {Megabytes:0.0} MB";
}
