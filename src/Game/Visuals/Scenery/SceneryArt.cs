namespace Game.Visuals;

/// <summary>The drawings that landscapes are composed of.</summary>
public static class SceneryArt
{
    /// <summary>Drawings whose name begins with this keep their own colours; the others are grey and take those of the sky.</summary>
    private const string Painted = "scenery-painted";

    private static readonly string[] Drawings = ["scenery-land", "scenery-ruins", "scenery-walls", "scenery-events", Painted, $"{Painted}-events", $"{Painted}-tower"];

    /// <summary>A world's own drawing, such as "world2-scenery", is looked at first.</summary>
    public static Sprite? Find(string name, int world = 1) =>
        Drawings.Prepend($"world{world}-scenery").Select(drawing => Sprites.Index.Find($"{drawing}/{name}")).FirstOrDefault(sprite => sprite != null);

    public static bool IsPainted(Sprite sprite) => sprite.Name.StartsWith(Painted);
}
