using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>A row of stars, the first of which are lit.</summary>
public sealed class UIStarHolder : Row
{
    private readonly List<Image> stars = [];

    /// <param name="size">The width and height of one star.</param>
    /// <param name="places">The number of stars, lit or not.</param>
    public UIStarHolder(float size, int places = ConstantValue.MaxStarHeroUpgrade)
    {
        for (int i = 0; i < places; i++)
        {
            int index = i;
            stars.Add(Add(new Image { Size = new Vector2(size), Sprite = () => index < GetStarActive() ? "StarBuff/star_on" : "StarBuff/star_off" }));
        }
    }

    /// <summary>The number of lit stars. Read every frame.</summary>
    public required Func<int> StarsActive { get; init; }

    public int GetStarActive() => Math.Clamp(StarsActive(), 0, stars.Count);

    /// <summary>Animates the last lit star as it drops into its place.</summary>
    public void PresentLastStar()
    {
        if (GetStarActive() == 0)
            return;

        Image star = stars[GetStarActive() - 1];
        WidgetEffect effect = star.AddEffect();
        Tweens.Count(this, 1, 0, 0.5f, rest => (effect.Scale, effect.Rotation) = (new Vector2(1 + 3 * rest), 180 * rest))
            .With(Ease.OutBack).Then(() => star.RemoveEffect(effect)).IfStopped(() => star.RemoveEffect(effect));
    }
}
