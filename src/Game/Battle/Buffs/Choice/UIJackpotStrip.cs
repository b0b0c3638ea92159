using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The reel of a card: a column of card icons that spins and stops on the last one. Only cells in sight are drawn.</summary>
public sealed class UIJackpotStrip : Widget
{
    private const float CellHeight = 250;

    private static readonly Vector2 FrameSize = new(216, 240);
    private static readonly Vector2 IconSize = new(140);
    private static readonly Color Shadow = Color.Hex("1B1433");

    private readonly List<BuffEntity> cards = [];

    public IReadOnlyList<BuffEntity> Cards => cards;

    /// <summary>The index of the cell in the middle; fractions lie between cells.</summary>
    public float Offset { get; set; }

    /// <summary>Fills the strip with all cards that can be drawn, in random order, and the target last.</summary>
    public void Fill(BuffEntity target)
    {
        cards.Clear();
        cards.AddRange(DataManager.Base.Buff.Rows.Where(card => card.Icon != "" && card.Point != 0 && card != target));
        Dice.Shuffle(cards);
        cards.Add(target);
        Offset = 0;
    }

    protected override void Draw(Batch batch)
    {
        if (cards.Count == 0)
            return;

        Bounds area = DrawnArea;
        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, area);

        for (int index = (int)Offset - 1; index <= (int)Offset + 2; index++)
        {
            BuffEntity card = cards[(index + cards.Count) % cards.Count];
            Vector2 centre = area.Centre + new Vector2(0, (index - Offset) * CellHeight);

            batch.NineSlice(Sprites.Get(CardStyle.Of(card).Border), Matrix3x2.Identity, Bounds.Around(centre + new Vector2(0, 14), FrameSize), Color.White);

            if (card.IconSprite is { } icon)
                batch.Image(icon, Matrix3x2.Identity, Bounds.Around(centre, IconSize), Color.White);
        }

        // Dark ends make the flat strip read as a drum.
        float fade = area.Size.Y * 0.3f;
        batch.Gradient(Matrix3x2.Identity, area with { Min = new Vector2(area.Left, area.Top - fade) }, Shadow, Shadow.WithAlpha(0));
        batch.Gradient(Matrix3x2.Identity, area with { Max = new Vector2(area.Right, area.Bottom + fade) }, Shadow.WithAlpha(0), Shadow);
    }
}
