using Game.Data;

namespace Game.Meta;

public sealed class PlayGiftSaves() : BaseDatasave("PlayGift")
{
    /// <summary>The ids of the claimed gifts, in the order of claiming.</summary>
    public List<int> Saves { get; set; } = [];

    /// <summary>The pack of three was bought.</summary>
    public bool Purchased { get; set; }
}
