namespace Game.Visuals;

/// <summary>The drawings that landscapes are composed of.</summary>
public static class SceneryArt
{
    /// <summary>Drawings whose name begins with this keep their own colours; the others are grey and take those of the sky.</summary>
    private const string Painted = "scenery-painted";

    private static readonly string[] Drawings = ["scenery-land", "scenery-ruins", "scenery-walls", "scenery-events", Painted, $"{Painted}-events"];

    public static Sprite? Find(string name) =>
        Drawings.Select(drawing => Sprites.Index.Find($"{drawing}/{name}")).FirstOrDefault(sprite => sprite != null);

    public static bool IsPainted(Sprite sprite) => sprite.Name.StartsWith(Painted);
}
