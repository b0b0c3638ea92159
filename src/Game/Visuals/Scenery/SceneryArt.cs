namespace Game.Visuals;

/// <summary>The drawings that landscapes are composed of.</summary>
public static class SceneryArt
{
    /// <summary>The only one that keeps its own colours; the others are grey and take those of the sky.</summary>
    private const string Painted = "scenery-painted";

    private static readonly string[] Drawings = ["scenery-land", "scenery-ruins", "scenery-walls", "scenery-events", Painted];

    public static Sprite? Find(string name) =>
        Drawings.Select(drawing => Sprites.Index.Find($"{drawing}/{name}")).FirstOrDefault(sprite => sprite != null);

    public static bool IsPainted(Sprite sprite) => sprite.Name.StartsWith(Painted);
}
