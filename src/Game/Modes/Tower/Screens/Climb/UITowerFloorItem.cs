/*
 * Draws one row of the tower's scrolling list and opens its floor on a click. The list reuses its
 * rows, so a row reads its floor from the slot and compares it with the challenge loaded last;
 * UpdateFloor refills the signs when they differ. Draw then chooses storey, window and light by
 * asking the tower service anew each time.
 */
using System.Numerics;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>One storey: lit when it is passed, open behind a balcony when it is next, and barred above that.</summary>
public sealed class UITowerFloorItem : Widget
{
    /// <summary>
    /// Also the row size of the list, from which UITowerFloorContainer computes the places of roof,
    /// gate and hero.
    /// </summary>
    public static readonly Vector2 RowSize = new(860, 240);

    /// <summary>Where the hero stands, from the middle of the storey's lower edge.</summary>
    public static readonly Vector2 BalconyPlace = new(0, 46);

    private static readonly Color Shade = Color.Hex("B9AECF");

    private readonly TowerService tower;
    private readonly ListSlot<int> slot;
    private readonly Button button;
    private readonly UITowerSign sign = new(128) { At = new Vector2(178, 22) };
    private readonly UITowerSign face = new(216) { At = new Vector2(226, 14) };
    private readonly Label number;
    private readonly WidgetEffect numberPlace;
    private readonly Sprite storey = Sprites.Get("Tower/storey");
    private readonly Sprite bossStorey = Sprites.Get("Tower/storey.boss");
    private readonly Sprite lit = Sprites.Get("Tower/window.lit");
    private readonly Sprite opened = Sprites.Get("Tower/window.open");
    private readonly Sprite barred = Sprites.Get("Tower/window.barred");
    /// <summary>
    /// The challenge shown last. It is kept while the row is an empty one, so a return to the same
    /// floor loads nothing.
    /// </summary>
    private ChallengeData? challenge;

    public UITowerFloorItem(TowerService tower, ListSlot<int> slot, Action<int> open)
    {
        (this.tower, this.slot) = (tower, slot);
        number = new Label { Text = () => $"{Stage + 1}", Style = TextStyle.Huge with { Size = 60 }, Size = new Vector2(110, 80), At = new Vector2(-178, 22) };
        numberPlace = number.AddEffect();
        button = new Button
        {
            Name = "ButtonFloor",
            Size = new Vector2(550, 200),
            Components = [new UIButtonSound()],
            Clicked = () => open(Stage),
            Children = [number, sign, face],
        };
        Add(button);
    }

    /// <summary>The index of the floor; outside the tower for the empty rows at the ends of the list.</summary>
    public int Stage => slot.Item;

    /// <summary>
    /// The list also holds the indices -2 and -1 and two past the last floor, which have nothing to
    /// show.
    /// </summary>
    private bool IsFloor => Stage >= 0 && Stage < tower.FloorCount;

    private bool IsBoss => challenge?.Challenge == EChallenge.Boss;

    protected override void OnRefresh() => UpdateFloor();

    protected override void Draw(Batch batch)
    {
        // The slot may have received another floor since the last refresh.
        UpdateFloor();
        if (!IsFloor)
            return;

        bool isClosed = tower.IsClosedTower(Stage);
        Color tint = isClosed ? Shade : Color.White;

        // Storeys overlap by a pixel, so that no seam opens between them.
        Bounds area = Bounds.Around(DrawnArea.Centre, RowSize + new Vector2(0, 2));
        batch.Image(IsBoss ? bossStorey : storey, Matrix3x2.Identity, area, tint);
        batch.Image(isClosed ? barred : tower.IsCurrentTower(Stage) ? opened : lit, Matrix3x2.Identity, area, tint);
        if (!isClosed)
            DrawLight(batch, area.Centre + new Vector2(0, 10));
    }

    private void DrawLight(Batch batch, Vector2 window)
    {
        Color light = tower.IsCurrentTower(Stage) ? ElementShades.Ally.Base : ElementShades.Physical.Base;
        // The light swings between 0.21 and 0.31, shifted by 2 radians per storey so that
        // neighbours do not pulse together; a press raises it to 0.6.
        float strength = button.IsPressed ? 0.6f : 0.26f + 0.05f * (float)Math.Sin(RealTime.Now * 2.6 + Stage * 2);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(window, new Vector2(330, 260)), light.WithAlpha(strength), light.WithAlpha(0), isGlow: true);
    }

    private void UpdateFloor()
    {
        // Done before the early return, so that an empty row has no button to click.
        button.SetActive(IsFloor);
        if (!IsFloor || challenge?.Tower == Stage)
            return;

        challenge = tower.ChallengeOf(Stage);
        // IsBoss reads the challenge, so these lines must follow its assignment.
        sign.SetActive(!IsBoss);
        face.SetActive(IsBoss);
        (IsBoss ? face : sign).Show(challenge);
        // The boss face is wider than the sign, 216 against 128, so the number makes room by
        // moving 48 to the left.
        numberPlace.Shift = new Vector2(IsBoss ? -48 : 0, 0);
    }
}
