/*
 * Assembles the mine's screen and keeps its surroundings in step with the blocks. The gauge, the
 * timber and the wall all follow UIQuagmireBlocks.ShownDepth, so they glide with a running scroll
 * instead of jumping when the dig is recorded. OnUpdate compares the gauge's band with the last
 * one shown and celebrates a change.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shaft between its props, with the depth gauge at the left, the tools at the right and the counters above.</summary>
public sealed class UIMiningPanel : Panel
{
    private static readonly EResource[] Counted = [EResource.Quagmire, EResource.Gold, EResource.Gem];

    private readonly UIQuagmireBlocks blocks;
    private readonly UIDepthGauge gauge;
    private readonly UITiledWall wall;
    private readonly UIPlayerActor hero = new() { FigureHeight = 220 };
    private int band;

    public UIMiningPanel(DigService mine, QuagmireServices supply, QuagmireTable table, ResourcesSave wallet, UserSave user)
    {
        blocks = new UIQuagmireBlocks(mine, table);
        gauge = new UIDepthGauge(table, () => blocks.ShownDepth) { At = new Vector2(-850, -40) };
        // This picture only serves until ShowLayer, at the end of the constructor, puts in the
        // wall of the actual depth.
        wall = Add(new UITiledWall(new MineLayer(0).Wall), index: 0);
        hero.At = UIShaftTimber.Ledge + new Vector2(0, hero.FigureHeight / 2);
        hero.Show(user.Hero);

        UIScreenBar bar = new(Counted);
        bar.Add(new UIResourceHoekPanel(supply, wallet) { Anchor = Anchor.TopLeft, Margin = new Edges(220, 34, 0, 0) });
        // Pairs by position, so the bar's panels must come in the order of Counted. Zip stops at
        // the shorter list, which leaves out further panels behind these three.
        UIQuagmireFinds finds = Add(new UIQuagmireFinds(Counted.Zip(bar.FindAllBelow<UIResourcePanel>(withInactive: true)).ToDictionary()));
        Content = new Overlay
        {
            Children =
            [
                new Stack
                {
                    At = new Vector2(0, -64),
                    Components = [new UITweenFadeMove()],
                    Children =
                    [
                        new UIQuagmire_Grid(mine, blocks, finds),
                        new UIShaftTimber(() => blocks.ShownDepth),
                        gauge,
                        hero,
                        new Column { At = new Vector2(680, 30), Spacing = 80, Children = [.. QuagmireBoosterShape.All.Select(tool => new UIButtonQuagmireBooster(tool, supply))] },
                    ],
                },
                bar,
            ],
        };
        // Sets the band before the first update, so that entering an already deep mine is not
        // celebrated as a new layer.
        ShowLayer();
    }

    public override void OnUpdate()
    {
        // Half the speed of the blocks makes the wall seem farther away: ten rows of digging raise
        // it by five cells.
        wall.Rise = blocks.ShownDepth * ConstantValue.QuagmireCellSize / 2;
        if (gauge.Band == band)
            return;

        ShowLayer();
        hero.Cheer();
        Celebration.Confetti(gauge);
        Sounds.Play(AddressableName.SFX_Star);
    }

    private void ShowLayer()
    {
        // Storing the band here ends the difference that OnUpdate looks for; otherwise the
        // confetti would start again at each update.
        MineLayer layer = new(band = gauge.Band);
        gauge.ShowLayer(layer);
        wall.Picture = Sprites.Get(layer.Wall);
    }
}
