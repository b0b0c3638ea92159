using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The price tag that marks a price which is never charged.</summary>
public sealed class UIDemoTag : Plate
{
    public UIDemoTag() : base("online/tag")
    {
        Size = new Vector2(104, 40);
        LocalRotation = 8;
        Add(new Label { Key = LocalizeKey.StoreKey._Tag, Style = TextStyle.Number with { Size = 22 }, At = new Vector2(9, 1) });
    }
}
