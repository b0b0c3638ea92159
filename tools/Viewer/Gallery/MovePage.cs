/*
 * Shows movements on labelled tiles. The tweens in the first row are driven by one UITweenRunner,
 * which Repeat opens and closes for as long as the task runs; the tiles below carry components of
 * their own that need no such loop. Two last rows move several children one after another.
 */
using System.Numerics;
using Engine;
using Game.UI;

namespace Viewer;

/// <summary>Each way in which something on a screen comes, goes and moves, over and over.</summary>
internal sealed class MovePage : UIContentTab
{
    private readonly UITweenRunner runner;

    public MovePage()
    {
        // Made before the tweens, as one of them needs it as its goal; it is then placed at the
        // end of their row.
        Widget target = Tile("target");
        // The same objects go to the runner, which plays them, and to one tile each, which they
        // move. The curve lifts the path by 120 half-way and is back at 0 at the end, so the tile
        // still arrives at its target.
        UITweenBase[] tweens =
        [
            new UITweenFadeMove { Offset = new Vector2(0, -120) }, new UITweenMove { Offset = new Vector2(-200, 0) }, new UITweenScale(),
            new UITweenMoveCurveOffset { Target = target, CurveOffset = new Curve((0, 0), (0.5f, 120), (1, 0)), ScaleFactor = 4 },
            new UITweenPlayAudio { SFX_Address = "SFX/UI/sfx_popup_common" },
        ];
        runner = new UITweenRunner { Transitions = tweens };
        Add(runner);
        // Given both to the row, which lays the tiles out, and to the component, which moves them.
        // It has to be the same array, or the component would move tiles that nobody sees.
        Widget[] popping = [Tile("1"), Tile("2"), Tile("3")];
        Widget[] sliding = [Tile("1"), Tile("2"), Tile("3")];

        Add(new Column
        {
            Anchor = Anchor.Fill,
            Spacing = 40,
            Align = Align.Start,
            Children =
            [
                new Row { Spacing = 60, Children = [.. tweens.Select(static tween => Moving(tween.GetType().Name, tween)), target] },
                new Row
                {
                    Spacing = 60,
                    Children =
                    [
                        Moving("anchor", new UIMoveOnEnable { Duration = 1, FromPos = new Vector2(0, -40), TargetPos = new Vector2(0, 40), IsLoop = true }),
                        Moving("fade", new UIFadeOnEnable { Duration = 1, FromAlpha = 0.1f, IsLoop = true }),
                        Moving("scale", new UIScaleOnEnable { Duration = 1, ScaleStart = new Vector2(0.6f), IsLoop = true, Ease = Ease.InOutSine }),
                        Moving("spinner", new Spinner { DegreesPerSecond = 90 }),
                        Moving("button", new ImageButtonAnimation { HighLightCurve = new Curve((0, 1), (0.5f, 1.08f), (1, 1)) }),
                    ],
                },
                new Row { Spacing = 60, Components = [new UIAnimationScaleChild { Children = popping, DelayMove = 0.3f }], Children = popping },
                new Row { Spacing = 60, Components = [new UIFadeAndMoveChild { Children = sliding, DelayBtw = 0.15f, SideStart = SideStart.Right }], Children = sliding },
            ],
        });
    }

    public override void Show()
    {
        base.Show();
        // Started on showing and not in the constructor, so the loop begins when there is
        // something to see.
        Run(Repeat());
    }

    private async Task Repeat()
    {
        while (true)
        {
            // Comes before each Show, so that every round starts from the same state. The tiles
            // then stay for one second and are away for 0.4 s, after each movement has ended.
            runner.Init();
            await runner.Show();
            await Wait(1);
            await runner.Close();
            await Wait(0.4f);
        }
    }

    /// <summary>
    /// A component acts on the widget it is added to, so each movement needs a tile of its own.
    /// </summary>
    private static Widget Moving(string name, Component move)
    {
        Widget tile = Tile(name);
        tile.Add(move);
        return tile;
    }

    /// <summary>
    /// Cuts the common "UITween" out of type names, so UITweenScale reads "Scale"; other names stay
    /// as they are.
    /// </summary>
    private static Plate Tile(string name) => new(Kit.Tile)
    {
        Size = new Vector2(180, 112),
        Children = [new Label { Text = () => name.Replace("UITween", ""), Style = TextStyle.Number, Margin = new Edges(10, 0, 10, 10) }],
    };
}
