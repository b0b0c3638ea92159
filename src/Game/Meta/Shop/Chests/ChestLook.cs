using Game.Data;

namespace Game.Meta;

/// <summary>How a kind of chest looks on the shelf and in its reveal.</summary>
public sealed record ChestLook(string Figure, string Picture, Color Light)
{
    public static readonly ChestLook Silver = new("SilverChest", "boss-objects/chest.silver", Color.Hex("3F8CF0"));
    public static readonly ChestLook Golden = new("GoldChest", "boss-objects/chest.gold", Color.Hex("C765D8"));
    public static readonly ChestLook Hero = new("HeroChest", "hero-chest/chest", Color.Hex("2FC6B4"));

    public static ChestLook Of(EChest kind) => kind switch
    {
        EChest.Silver => Silver,
        EChest.Golden or EChest.Golden10 => Golden,
        _ => Hero,
    };
}
