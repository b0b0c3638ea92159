namespace Game.Core;

/// <summary>Looks up icons of any atlas by one type of key. Repeated lookups allocate nothing.</summary>
internal sealed class AtlasCache<T> where T : notnull
{
    private readonly Dictionary<(string Atlas, T Name), Sprite?> spriteCached = [];

    public Sprite? Get(string atlas, T name)
    {
        if (!spriteCached.TryGetValue((atlas, name), out Sprite? sprite))
            spriteCached[(atlas, name)] = sprite = Find(atlas, name.ToString()!);

        return sprite;
    }

    private static Sprite? Find(string atlas, string name)
    {
        foreach (string place in Atlases.PlacesOf(atlas))
        {
            if (Sprites.Has(place + name))
                return Sprites.Get(place + name);
        }

        Logger.Missing($"Not found sprite: {name} at {atlas}");
        return null;
    }
}

/// <summary>The drawings that hold the icons of each atlas.</summary>
internal static class Atlases
{
    private static readonly Dictionary<string, string[]> Places = new()
    {
        [AtlasName.Common] = ["icons/", "features-2/"],
        [AtlasName.Resources] = ["resources/", "resources-2/"],
        [AtlasName.Buff] = ["cards/", "cards-2/", "cards-3/", "cards-4/", "cards-own/"],
        [AtlasName.Hero] = ["portraits/"],
        [AtlasName.Avatar] = ["portraits/"],
        [AtlasName.HotSaleHero] = ["portraits/"],
        [AtlasName.Equipment] = ["guns/icon.", "equipment/", "drones/icon."],
        [AtlasName.FeatureButton] = ["features/"],
    };

    /// <summary>An atlas that is not listed is a single drawing of the same name.</summary>
    public static string[] PlacesOf(string atlas) => Places.TryGetValue(atlas, out string[]? places) ? places : [atlas + "/"];
}
