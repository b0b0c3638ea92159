using System.Numerics;

namespace Game.Battle;

/// <summary>One star for each level of a card, lit for the levels that are owned.</summary>
public sealed class UICardStars : Widget
{
    /// <summary>The filler card has dozens of levels.</summary>
    private const int MaxStars = 5;

    private readonly Sprite on = Sprites.Get("ui-kit-6/star_on");
    private readonly Sprite off = Sprites.Get("ui-kit-6/star_off");
    private readonly UIBuffItemBase card;

    public UICardStars(UIBuffItemBase card, float starSize)
    {
        this.card = card;
        Size = new Vector2(starSize);
    }

    /// <summary>Lets the star pulse that a pick would add.</summary>
    public bool ShowsNext { get; init; }

    protected override void Draw(Batch batch)
    {
        int count = Math.Min(card.Entity.LevelMaxCard, MaxStars);
        Vector2 size = DrawnArea.Size;

        for (int i = 0; i < count; i++)
        {
            Vector2 centre = DrawnArea.Centre + new Vector2((i - (count - 1) / 2f) * size.X, 0);
            batch.Image(i < card.Level ? on : off, Matrix3x2.Identity, Bounds.Around(centre, size), Color.White);

            if (!ShowsNext || i != card.Level)
                continue;

            float pulse = 0.5f + 0.5f * (float)Math.Sin(RealTime.Now * 6);
            batch.Image(on, Matrix3x2.Identity, Bounds.Around(centre, size * (1 + 0.2f * pulse)), Color.White);
        }
    }
}
