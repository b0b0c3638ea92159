namespace Game.Meta;

/// <summary>One unlocked skin.</summary>
public sealed class HeroSkinSave
{
    public int SkinId { get; set; }
}
