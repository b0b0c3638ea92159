using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The scrolling tower before its sky. Only the storeys in sight exist; gate and roof are fixed pieces that follow the list.</summary>
public sealed class UITowerFloorContainer : Overlay
{
    /// <summary>Empty rows at each end of the list, which make room for roof and gate.</summary>
    private const int SpareRows = 2;
    private const float KeySpeed = 1500;

    private readonly TowerService tower;
    private readonly ScrollList<int> dynamicScroller;
    private readonly UITowerSky sky;
    private readonly Image roof = new("Tower/roof") { Anchor = Anchor.Top };
    private readonly UITowerBotFloorItem gate = new() { Anchor = Anchor.Top };
    private readonly UIPlayerActor hero = new() { FigureHeight = 150, Anchor = Anchor.Top };
    private readonly (WidgetEffect Roof, WidgetEffect Gate, WidgetEffect Hero) places;
    private int shownFloor = -1;

    /// <param name="open">Called with the index of the floor that was clicked.</param>
    public UITowerFloorContainer(TowerService tower, Action<int> open)
    {
        this.tower = tower;
        int[] rows = [.. Enumerable.Range(-SpareRows, tower.FloorCount + 2 * SpareRows).Reverse()];
        dynamicScroller = new ScrollList<int>
        {
            Name = "Floors",
            Anchor = Anchor.Fill,
            Items = () => rows,
            RowSize = UITowerFloorItem.RowSize,
            ShowsThumb = false,
            PlayerAt = () => RowOf(tower.PassedCount),
            ReusedRow = slot => new UITowerFloorItem(tower, slot, open),
        };
        sky = new UITowerSky(() => dynamicScroller.Range.Y - dynamicScroller.Offset.Y, () => dynamicScroller.Range.Y);
        places = (roof.AddEffect(), gate.AddEffect(), hero.AddEffect());
        hero.Show(DataManager.Save.User.HeroCurrent);
        Anchor = Anchor.Fill;
        Children = [sky, roof, gate, dynamicScroller, hero];
    }

    protected override void OnUpdate(float delta)
    {
        int direction = (Input.IsHeld(Key.Down) ? 1 : 0) - (Input.IsHeld(Key.Up) ? 1 : 0);
        if (direction == 0 || PanelManager.Instance?.Top != Parent)
            return;

        dynamicScroller.Stop();
        dynamicScroller.Offset = dynamicScroller.Clamped(dynamicScroller.Offset + new Vector2(0, direction * KeySpeed * delta));
    }

    protected override void OnRefresh()
    {
        if (shownFloor != tower.PassedCount)
            ClimbTo(shownFloor = tower.PassedCount);
    }

    /// <summary>The pieces are placed here because the offset is final only when the frame is drawn.</summary>
    protected override void Draw(Batch batch)
    {
        float roofLine = TopOf(tower.FloorCount - 1);
        places.Roof.Shift = new Vector2(0, roofLine + roof.Size.Y - 4);
        places.Gate.Shift = new Vector2(0, TopOf(-1) + UITowerBotFloorItem.Overlap);

        // When all floors are passed, the hero stands on the roof.
        Vector2 feet = new Vector2(0, TopOf(shownFloor - 1)) + (shownFloor < tower.FloorCount ? UITowerFloorItem.BalconyPlace : new Vector2(0, 26));
        places.Hero.Shift = feet + new Vector2(0, hero.FigureHeight);
    }

    private int RowOf(int floor) => tower.FloorCount - 1 + SpareRows - floor;

    /// <summary>How far the upper edge of a storey lies above that of the screen.</summary>
    private float TopOf(int floor) => dynamicScroller.Offset.Y - RowOf(floor) * UITowerFloorItem.RowSize.Y;

    /// <summary>The view starts one storey lower and glides up.</summary>
    private void ClimbTo(int floor)
    {
        dynamicScroller.ScrollTo(RowOf(floor - 1));
        dynamicScroller.GlideTo(dynamicScroller.OffsetTo(RowOf(floor)));
    }
}
