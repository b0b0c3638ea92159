using System.Numerics;

namespace Game.Battle;

/// <summary>Shows a running curse on the hero: a violet glow and a ring of runes that circles the body.</summary>
internal sealed class CurseGraphic(ActorBase hero, CursedHealth health) : Graphic
{
    public static readonly Shades Violet = new(Color.Hex("F4DCFF"), Color.Hex("C46BFF"), Color.Hex("4A1F7A"));

    private const int Runes = 5;
    private const float RadiansPerSecond = 2.4f;

    private readonly Sprite rune = Sprites.Get("curse-bar/rune");
    private readonly Sprite glow = Sprites.Get("effects/p.glow");
    private float turn;

    public override Bounds Bounds => Bounds.Around(Middle, new Vector2(4));

    private Vector2 Middle => hero.GetMidTransform().DrawPosition;

    public override void Draw(Batch batch)
    {
        if (health.Withheld <= 0)
            return;

        batch.Sprite(glow, Matrix3x2.CreateScale(3 + 0.3f * MathF.Sin(turn * 2)) * Matrix3x2.CreateTranslation(Middle), Violet.Base.Faded(0.3f));
        for (int i = 0; i < Runes; i++)
        {
            // Runes on the far side of the ring are smaller and paler.
            (float nearness, float side) = MathF.SinCos(turn + i * MathF.Tau / Runes);
            Vector2 place = Middle + new Vector2(side, side * 0.2f - nearness * 0.3f - 0.2f);

            batch.Sprite(rune, Matrix3x2.CreateScale(0.8f + nearness * 0.2f) * Matrix3x2.CreateTranslation(place), Color.White.Faded(MathF.Min(1 + nearness * 0.8f, 1)));
        }
    }

    protected override void OnUpdate(float delta) => turn += RadiansPerSecond * delta;
}
