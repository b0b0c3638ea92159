/*
 * Lines up many figures in a grid, all looping one clip, so that they can be compared at a glance.
 * Build picks the names by the first word of the address, takes the clip from the rest or a
 * default, and then sizes and places each figure in its cell. The bosses are gathered from the
 * campaign's data by CampaignBosses, the others from the lists of figures.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Viewer;

/// <summary>Heroes or enemies side by side in one movement, to compare their heads, colours and sizes.</summary>
internal sealed class CastPage : Page
{
    /// <summary>
    /// The area shared out among the cells, in world units and centred on the origin.
    /// </summary>
    private const float Width = 20;
    private const float Height = 11.25f;

    public override string Address => "Cast/Heroes";
    public override string Shows => "all heroes with their guns; Cast/Skins; Cast/Enemies; Cast/Bosses, filled black; with a movement: Cast/Heroes/run/fight";

    public override void Build(SceneObject root, string address)
    {
        // Splits only once, because clip names contain slashes themselves: "Heroes/run/fight"
        // gives "Heroes" and "run/fight".
        string[] parts = RestOf(address).Split('/', 2);
        bool isBosses = parts[0] == "Bosses";
        bool isHeroes = parts[0] is "Heroes" or "Skins";
        string[] names = isHeroes
            ? [.. HeroFigure.Names.Where(name => HeroFigure.IsSkin(name) == (parts[0] == "Skins"))]
            : isBosses ? [.. CampaignBosses()]
            : [.. Figures.Names.Where(name => Figures.SkeletonOf(name).Clips.Contains("attack/combo_1"))];
        string clip = parts.Length > 1 ? parts[1] : isHeroes ? "idle/fight" : "idle";
        int columns = isBosses ? 9 : 5;
        // Rounds up, so that a last row that is not full still counts: 11 names in 5 columns give
        // 15 / 5 = 3 rows.
        int rows = (names.Length + columns - 1) / columns;

        AddGround(root);

        for (int i = 0; i < names.Length; i++)
        {
            Figure figure = Figures.Create(names[i]);

            // Pairs figure and gun by position, so there must be at least as many guns as names.
            if (isHeroes)
                figure.Wear(HeroFigure.GunNames.ElementAt(i));

            if (isBosses)
                figure.Tint = Color.Black;

            figure.Play(0, clip, loops: true);
            Vector2 size = figure.Skeleton.Box.Size / 100;
            // Heroes share one scale, so their sizes stay comparable. Others fill at most 80 % of
            // their cell and never exceed 1.4: a box of 4 by 3 units in a cell 2.22 wide and 11.25
            // high gets 0.8 * 2.22 / 4, about 0.44.
            float scale = isHeroes ? 1.6f : MathF.Min(1.4f, 0.8f * MathF.Min(Width / columns / size.X, Height / rows / size.Y));
            // How far the box reaches below the figure's origin; the figure is raised by this,
            // scaled, so that it does not hang into the row beneath.
            float below = MathF.Max(0, -figure.Skeleton.Box.Min.Y / 100);
            // Centres each figure across its column and sets its base 90 % down its row. With five
            // columns the first stands at 0.5 * 20 / 5 - 10 = -8.
            root.Add(new SceneObject(names[i])
            {
                LocalPosition = new Vector2((i % columns + 0.5f) * Width / columns - Width / 2, Height / 2 - (i / columns + 0.9f) * Height / rows + below * scale),
                LocalScale = new Vector2(scale),
                Components = [figure],
            });
        }
    }

    /// <summary>
    /// A boss may appear in several waves, so doubles are dropped. The cut goes by length alone, so
    /// each path must begin with "Figure/".
    /// </summary>
    private static IEnumerable<string> CampaignBosses() =>
        (from dungeon in DataManager.Base.Dungeon.Worlds
         from stage in dungeon.Stages
         from room in stage.Stage.RoomRandom
         from wave in room.Waves.Values
         from enemy in wave.EnemiesWave
         where DataManager.Base.BossIntro.Has(enemy.Enemy)
         select DataManager.Base.BossIntro.Get(enemy.Enemy)!.Path["Figure/".Length..]).Distinct();
}
