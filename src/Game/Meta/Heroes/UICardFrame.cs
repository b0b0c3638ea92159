using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The background of a tall card, in the colours of a rarity. A selected card has a golden rim.</summary>
internal sealed class UICardFrame : Widget
{
    private const float RimWidth = 9;

    private readonly Func<ERarity> rarity;

    public UICardFrame(Func<ERarity> rarity)
    {
        this.rarity = rarity;
        Anchor = Anchor.Fill;
    }

    public Func<bool>? IsSelected { get; init; }

    protected override void Draw(Batch batch)
    {
        if (IsSelected?.Invoke() == true)
            batch.NineSlice(Sprites.Get("tall-cards/rim"), Matrix3x2.Identity, DrawnArea.GrownBy(RimWidth), Color.White);
        if (ResourcesLoader.GetSprite("tall-cards", rarity()) is { } card)
            batch.NineSlice(card, Matrix3x2.Identity, DrawnArea, Color.White);
    }
}
