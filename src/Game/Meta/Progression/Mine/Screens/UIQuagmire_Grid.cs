/*
 * Turns pointer and arrow keys into an aimed cell, asks DigService for the dig and then lets the
 * picture catch up. OnUpdate refreshes the aim and its highlight, and OnClicked digs at that aim.
 * The result is final at once; PlayBack then shows the tool, the hits and any scroll in that
 * order. Digs that add rows block further ones until the scroll is over. The tool in use arrives
 * by the QuagmireBoosterSelected event.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shaft as a control: it aims the selected tool by pointer or arrow keys, asks for the dig and plays it back.</summary>
public sealed class UIQuagmire_Grid : Button, IPointerListener
{
    private const double ShortestPause = 0.1;

    private static readonly (Key Key, int Right, int Up)[] Arrows = [(Key.Left, -1, 0), (Key.Right, 1, 0), (Key.Up, 0, 1), (Key.Down, 0, -1)];

    private readonly DigService mine;
    private readonly UIQuagmireBlocks blocks;
    private readonly UIQuagmireFinds finds;
    private readonly UIQuagmire_BoosterHighlight highlight = new();
    private readonly UIQuagmireBoosterAnimation effects = new();
    private QuagmireBoosterShape currentBoosterUsing = QuagmireBoosterShape.Pick;
    /// <summary>
    /// Null until something is aimed at, and again when the pointer moves off the grid; clicks then
    /// do nothing.
    /// </summary>
    private GridCell? aim;
    /// <summary>
    /// Starts at the present position, so a pointer that merely rests when the panel opens does not
    /// aim.
    /// </summary>
    private Vector2 lastPointer = PointerPixel;
    /// <summary>
    /// Lies so far back that the first dig passes the pause.
    /// </summary>
    private double lastTime = double.MinValue;

    /// <summary>From a dig that adds rows until they are in sight; the picture and the rules disagree about positions meanwhile.</summary>
    private bool isScrolling;

    public UIQuagmire_Grid(DigService mine, UIQuagmireBlocks blocks, UIQuagmireFinds finds)
    {
        (this.mine, this.blocks, this.finds) = (mine, blocks, finds);
        Name = "ButtonShaft";
        IsDefault = true;
        HasHoverLight = false;
        Size = new Vector2(ConstantValue.QuagmireWidth, ConstantValue.QuagmireHeight) * ConstantValue.QuagmireCellSize;
        // The order is the layering: the highlight lies over the blocks, and the effects over
        // both.
        Children = [blocks, highlight, effects];
    }

    private static Vector2 PointerPixel => Input.Pointers.Count > 0 ? Input.Pointers[0].At : default;

    private bool IsOnTop => PanelManager.Instance?.Top == FindAbove<Panel>();

    void IPointerListener.OnPointerClick(Press press)
    {
        // A tap can come without any movement before it, so the aim is taken from the press
        // itself.
        AimAt(press.At);
        Click();
    }

    protected override void OnEnabled() => Listen(EventKey.QuagmireBoosterSelected, (EQuagmireBooster _, QuagmireBoosterShape shape) => currentBoosterUsing = shape);

    protected override void OnUpdate(float delta)
    {
        if (IsOnTop)
            ReadAim();

        // Validated anew at each update, so the colour follows changes of the tool and of the mine
        // under a resting pointer.
        if (aim is { } cell && !isScrolling && IsOnTop)
            highlight.UpdateShape(currentBoosterUsing, cell, mine.Validate(currentBoosterUsing, cell) == EDigVerdict.Allowed);
        else
            highlight.Clear();
    }

    protected override void OnClicked()
    {
        // The shortage is asked last, so it is not raised by a click without an aim or during a
        // scroll.
        if (aim is not { } cell || isScrolling || Shortage.Answer(new ResourceData(currentBoosterUsing.Booster.GetResource(), 1)))
            return;

        if (RealTime.Now - lastTime < ShortestPause)
        {
            Logger.Log("Waiting for while...!!");
            return;
        }

        // Set before the dig is tried, so a refused attempt starts the pause too.
        lastTime = RealTime.Now;
        // A null result means that the dig was refused; Validate is then asked for the reason, to
        // choose between log and toast.
        if (mine.Dig(currentBoosterUsing, cell) is { } result)
            Run(PlayBack(currentBoosterUsing, cell, result));
        else if (mine.Validate(currentBoosterUsing, cell) == EDigVerdict.OutOfReach)
            Logger.Log("You cannot discovery this land!");
        else
            PanelManager.ShowToast(LocalizeText.GetLocalize("Quagmire/Notice.CannotAction"), seconds: 2);
    }

    private void ReadAim()
    {
        // Follows the pointer only when it has moved; a resting mouse would otherwise undo the aim
        // of the arrow keys at once.
        if (PointerPixel != lastPointer)
            AimAt(Screens.Current.FromWindow(lastPointer = PointerPixel));

        foreach ((Key key, int right, int up) in Arrows)
        {
            if (!Input.WasPressed(key))
                continue;

            // Enter belongs to the shaft again, also when Tab has moved the focus to a button.
            Screens.Current.Focus(null);
            // Without an aim, the first arrow press picks the middle cell and does not step. A
            // step that would leave the grid keeps the old cell.
            GridCell next = aim?.Moved(right, up) ?? UIQuagmireBlocks.CellAt(Vector2.Zero);
            aim = next.IsInside ? next : aim;
        }
    }

    private void AimAt(Vector2 screenPoint) => aim = UIQuagmireBlocks.CellAt(FromScreen(screenPoint)) is { IsInside: true } cell ? cell : null;

    private async Task PlayBack(QuagmireBoosterShape used, GridCell cell, DigResult result)
    {
        // Runs before the first await, and so before another click can be handled.
        isScrolling = result.AddedRows > 0;
        // Released after ShowHits, by which time the flying icons have taken holds of their own,
        // so the counters do not jump in between.
        using (finds.HoldCounters())
        {
            await effects.PlayEffect(used, cell, result.Targets);
            // Building the list applies all the damage before any sound or crumb, and drops the
            // nulls of blocks no longer shown.
            ShowHits([.. result.Hits.Select(blocks.ShowHit).OfType<UIQuagmire_Cell>()]);
        }

        if (result.AddedRows == 0)
            return;

        await blocks.ScrollUp(result.AddedRows);
        isScrolling = false;
    }

    private void ShowHits(List<UIQuagmire_Cell> hits)
    {
        // One sound for the whole dig, chosen by the first block hit, however many there are.
        if (hits.Count > 0)
            Sounds.Play(hits[0].Type == EQuagmire.Stone ? "Mine/Stone" : "Mine/Earth");
        if (hits.Exists(static cell => cell.Hp < 1))
            Sounds.Play("Mine/Break");

        foreach (UIQuagmire_Cell cell in hits)
        {
            effects.Crumble(cell);
            // Loot needs a broken block whose reward carries resource data; other hits only
            // crumble.
            if (cell is { Hp: < 1, Entity.Reward.Data: ResourceData find })
                finds.LootAnimation(find, ToScreen(UIQuagmireBlocks.CentreOf(cell.Pos)));
        }
    }
}
