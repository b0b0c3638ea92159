using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Shows whom a <see cref="ThunderStorm"/> affects: a cloud rains on the hero and arcs bind his feet, while its caster crackles.</summary>
internal sealed class StormMarks : ViewGraphic
{
    private const float GrowSeconds = 0.25f;
    private const float CloudHeight = 3.45f;
    private const float FlickersPerSecond = 7;

    private readonly Sprite cloud = Sprites.Get("world8-shots/cloud");
    private readonly Sprite fetter = Sprites.Get("world8-shots/fetter");
    private readonly Sprite arc = Sprites.Get("world8-shots/arc");

    private ThunderStorm Storm => field ??= Get<ThunderStorm>();

    public override void Draw(Batch batch)
    {
        float size = Math.Clamp(Storm.SecondsFromEdge / GrowSeconds, 0, 1);
        int flicker = (int)(Clock.Now * FlickersPerSecond);

        if (Storm.Victim is { IsDead: false, IsEnabled: true } hero)
        {
            Vector2 feet = hero.Object.DrawMatrix.Translation;
            Vector2 above = feet + new Vector2(0, CloudHeight + 0.06f * MathF.Sin(Clock.Now.Within(Periods.Waves) * 4));
            batch.Sprite(cloud, Matrix3x2.CreateScale(size) with { Translation = above });
            batch.Sprite(fetter, Matrix3x2.CreateScale(flicker % 2 == 0 ? size : -size, size) with { Translation = feet });
        }

        if (Storm.Caster is not { } caster)
            return;

        for (int i = 0; i < 3; i++)
        {
            Matrix3x2 around = Matrix3x2.CreateTranslation(0, 1.7f) * Matrix3x2.CreateRotation((i - 1.5f + Scatter.At(flicker, i)) * 1.2f);
            batch.Sprite(arc, Matrix3x2.CreateScale(size) * around * Matrix3x2.CreateTranslation(caster.GetMidPos() + new Vector2(0, 0.7f)));
        }
    }
}
