/*
 * Shows one piece on offer and plays its flight out of the box. The claim action comes from the
 * owner, which also decides when a click counts.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One piece of an open box, with its name and the button that takes it.</summary>
public sealed class UIEquipmentBoxSlotItem : Column
{
    public UIEquipmentBoxSlotItem(EquipmentData piece, Action claim)
    {
        Data = piece;
        Spacing = 4;
        Children =
        [
            new Widget
            {
                Size = new Vector2(140, 148),
                Children = [new Image("gear/glow") { Size = new Vector2(280), Tint = piece.Rarity.GetColor(), TouchMode = TouchMode.Transparent }, UILootSlot.Create(piece, 140, hasTooltip: true)],
            },
            new Label { Key = $"Equipment_Name/{piece.IdString}", Style = TextStyle.Label, Size = new Vector2(220, 38) },
            new UIBaseButton { Name = "ButtonClaim", Key = "EquipmentBox/Take", Size = new Vector2(180, 72), Padding = new Edges(16, 6, 16, 18), Spends = true, Clicked = claim },
        ];
    }

    public EquipmentData Data { get; }

    public async Task Leap(Vector2 from, Vector2 to, float seconds)
    {
        // The widget stands at its goal from the start; the flight is only a shift of the drawing
        // that shrinks to zero.
        At = to;
        WidgetEffect flight = AddEffect();
        // Puts the piece at the start before the tween's first step, which would otherwise find it
        // drawn at its goal.
        Fly(0);
        await Until(Tweens.Count(this, 0, 1, seconds, Fly).With(Ease.Linear));
        Sounds.Play(AddressableName.SFX_EquipmentBoxItem_Appear);

        void Fly(float share)
        {
            // Sideways the piece moves evenly, while height and size follow OutBack, which
            // overshoots 1 and settles back.
            flight.Shift = (from - to) * new Vector2(1 - share, 1 - Ease.OutBack.At(share));
            flight.Scale = new Vector2(Ease.OutBack.At(share));
        }
    }
}
