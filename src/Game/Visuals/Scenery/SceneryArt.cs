namespace Game.Visuals;

/// <summary>The pictures from which landscapes are composed.</summary>
public static class SceneryArt
{
    /// <summary>Drawings with this prefix keep their own colours. The others are greyscale and are tinted by the sky.</summary>
    private const string Painted = "scenery-painted";

    private static readonly string[] Drawings = ["scenery-land", "scenery-ruins", "scenery-walls", "scenery-events", Painted, $"{Painted}-events", $"{Painted}-tower"];

    /// <summary>A world's own drawing, such as "world2-scenery", has priority.</summary>
    public static Sprite? Find(string name, int world = 1) =>
        Drawings.Prepend($"world{world}-scenery").Select(drawing => Sprites.Index.Find($"{drawing}/{name}")).FirstOrDefault(sprite => sprite != null);

    public static bool IsPainted(Sprite sprite) => sprite.Name.StartsWith(Painted);
}
