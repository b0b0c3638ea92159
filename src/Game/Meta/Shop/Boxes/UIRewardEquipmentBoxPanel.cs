/*
 * Plays the opening of a box and lets the player take one piece. Show starts OpenChest, which
 * waits for the animation, asks the service for the pieces and sends them out one after another.
 * Clicks count only once the last has had its time to land. A click then claims through the
 * service, and the panel closes when the reward screen is left. The opener reads IsClaimed after
 * the panel is gone.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A box opens and its pieces leap onto two arcs. The screen is left only by taking one of them.</summary>
public sealed class UIRewardEquipmentBoxPanel : Panel
{
    private const float SecondsBeforeOpening = 0.3f;
    private const float FlightSeconds = 0.2f;
    /// <summary>
    /// Keep it at least as long as FlightSeconds: claiming is enabled after this wait, not after
    /// the last flight itself.
    /// </summary>
    private const float SecondsBetweenPieces = 0.2f;
    private const int MostOnOneArc = 6;
    private const float PieceSpacing = 236;

    /// <summary>The larger, the flatter the arcs.</summary>
    private const float ArcRadius = 2400;

    private static readonly Vector2 StartPos = UIRevealHall.Foot + new Vector2(0, 110);

    private readonly EquipmentBoxService boxes;
    private readonly UIRevealHall hall = new() { TouchMode = TouchMode.Blocked };
    private readonly UIActor boxAnim = new() { FigureHeight = 190, At = UIRevealHall.Foot + new Vector2(0, 95) };
    private readonly Image icon = new() { Size = new Vector2(104), At = UIRevealHall.Foot + new Vector2(124, 36) };
    private readonly UIRibbon title = new() { At = new Vector2(0, 466) };
    private readonly Label hint = new() { Key = "EquipmentBox/ChooseOne", Style = TextStyle.Title, At = new Vector2(0, -222) };
    private readonly Overlay pieces = new() { TouchMode = TouchMode.Blocked };

    public UIRewardEquipmentBoxPanel(EquipmentBoxService boxes)
    {
        this.boxes = boxes;
        OverrideBack = true;
        Add(hall, index: 0);
        Content = new Overlay { Components = [new UITweenFadeMove()], Children = [boxAnim, icon, title, pieces, hint] };
    }

    /// <summary>All pieces have landed and none has been taken.</summary>
    public bool CanClaim { get; private set; }

    public bool IsClaimed { get; private set; }

    public void Show(EquipmentBoxData box, EquipmentBoxEntity row)
    {
        hall.Light = box.Rarity.GetColor();
        title.Text = () => LocalizeText.GetLocalize(row.NameKey);
        icon.Show(LootLook.Of(box).Inside);
        boxAnim.Show("EquipmentBox");
        boxAnim.SetSkin(box.Rarity == ERarity.Epic ? "6" : "7");
        Show();
        Run(OpenChest(box, row));
    }

    /// <summary>The upper arc takes the larger half. Few pieces stand on one arc between the two.</summary>
    private static Vector2 PlaceOf(int index, int count)
    {
        // Up to 6 pieces share one arc; 7 split into 4 and 3, and 12 into 6 and 6.
        int upper = count <= MostOnOneArc ? count : (count + 1) / 2;
        (int place, int places, float height) = index < upper ? (index, upper, count == upper ? 110 : 262) : (index - upper, count - upper, -36);
        // Centres the arc on x = 0: six places run from -590 to 590, and a single one stands at 0.
        float x = (place - (places - 1) / 2f) * PieceSpacing;
        // A parabola stands in for the circle: at x = 590 the drop is 590 * 590 / 4800, about 73,
        // so a lone arc of six falls from 110 to about 37.
        return new Vector2(x, height - x * x / (2 * ArcRadius));
    }

    /// <summary>After an error the screen closes, and the box stays in the save.</summary>
    private async Task OpenChest(EquipmentBoxData box, EquipmentBoxEntity row)
    {
        try
        {
            await Wait(SecondsBeforeOpening);
            bool isOpen = false;
            Sounds.Play("Show/ChestOpen");
            // The animation's own event marks the moment at which pieces may come out. The flag is
            // only ever raised, so later events cannot undo it.
            boxAnim.SetAnimation(0, "open", isLoop: false, onEvent: (_, name) => isOpen |= name == "attack_tracking");
            boxAnim.AddAnimation(0, "open_idle", isLoop: true);
            await Until(() => isOpen);
            await SpawnSlotReward(box, boxes.PiecesOf(box, row));
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError(LogName, error);
            Close();
        }
    }

    private async Task SpawnSlotReward(EquipmentBoxData box, List<EquipmentData> choice)
    {
        foreach ((int index, EquipmentData piece) in choice.Index())
        {
            UIEquipmentBoxSlotItem item = pieces.Add(new UIEquipmentBoxSlotItem(piece, () => OnClickedClaim(box, piece)) { Name = $"Piece{index}" });
            item.Run(item.Leap(StartPos, PlaceOf(index, choice.Count), FlightSeconds));
            await Wait(SecondsBetweenPieces);
        }

        (CanClaim, pieces.TouchMode) = (true, TouchMode.Open);
        // Called after the pieces are opened to touch, as their buttons could not be used before.
        PanelManager.Instance?.NoteNewButtons();
    }

    private void OnClickedClaim(EquipmentBoxData box, EquipmentData piece)
    {
        // A claim clears this flag before it does anything else, so a second click, on this or
        // another piece, ends here.
        if (!CanClaim)
            return;
        (CanClaim, pieces.TouchMode) = (false, TouchMode.Blocked);
        // Null means that no such box was waiting: nothing is granted, and IsClaimed stays false
        // for the opener.
        if (boxes.Claim(box, piece) is not { } loot)
        {
            Close();
            return;
        }

        // Set before the reward screen appears, because the opener reads it as soon as this panel
        // is gone.
        IsClaimed = true;
        PanelManager.ShowRewards(loot, isLoot: false).WhenLeft(Close);
    }
}
