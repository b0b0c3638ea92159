using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>Heroes or enemies side by side in one movement, to compare their heads, colours and sizes.</summary>
internal sealed class CastPage : Page
{
    private const int Columns = 5;
    private const float Width = 20;
    private const float Height = 11.25f;

    public override string Address => "Cast/Heroes";
    public override string Shows => "all heroes with their guns; Cast/Skins; Cast/Enemies; with a movement: Cast/Heroes/run/fight";

    public override void Build(SceneObject root, string address)
    {
        string[] parts = RestOf(address).Split('/', 2);
        bool isHeroes = parts[0] is "Heroes" or "Skins";
        string[] names = isHeroes
            ? [.. HeroFigure.Names.Where(name => HeroFigure.IsSkin(name) == (parts[0] == "Skins"))]
            : [.. Figures.Names.Where(name => Figures.SkeletonOf(name).Clips.Contains("attack/combo_1"))];
        string clip = parts.Length > 1 ? parts[1] : isHeroes ? "idle/fight" : "idle";
        int rows = (names.Length + Columns - 1) / Columns;

        AddGround(root);

        for (int i = 0; i < names.Length; i++)
        {
            Figure figure = Figures.Create(names[i]);

            if (isHeroes)
                figure.Wear(HeroFigure.GunNames.ElementAt(i));

            figure.Play(0, clip, loops: true);
            Vector2 size = figure.Skeleton.Box.Size / 100;
            float scale = isHeroes ? 1.6f : MathF.Min(1.4f, 0.8f * MathF.Min(Width / Columns / size.X, Height / rows / size.Y));
            float below = MathF.Max(0, -figure.Skeleton.Box.Min.Y / 100);
            root.Add(new SceneObject(names[i])
            {
                LocalPosition = new Vector2((i % Columns + 0.5f) * Width / Columns - Width / 2, Height / 2 - (i / Columns + 0.9f) * Height / rows + below * scale),
                LocalScale = new Vector2(scale),
                Components = [figure],
            });
        }
    }
}
