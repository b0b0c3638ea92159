using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The anvil with the three slots of a merge on its face, and the hammer that makes one item of them.</summary>
public sealed class UIAnvil : Widget
{
    private const float SlotPitch = 172;
    private const float SlotsAboveGround = 312;
    private const float HammerAtRestTurn = 9;
    private const float HammerRaisedTurn = -12;
    private const float HammerDownTurn = 88;

    private static readonly Vector2 HammerAtRest = new(410, 6);
    private static readonly Vector2 HammerInHand = new(268, SlotsAboveGround + 214);

    /// <summary>The bench position that each slot shows, from left to right: the main item lies in the middle.</summary>
    private static readonly int[] PositionOfSlot = [1, 0, 2];

    private readonly MergeBench bench;
    private readonly UIInventorySlot[] slots;
    private readonly WidgetEffect[] moves;
    private readonly WidgetEffect jolt;
    private readonly Image hammer = new("forge/hammer") { Anchor = Anchor.Bottom, At = HammerAtRest, LocalRotation = HammerAtRestTurn };
    private readonly Particles sparks = GearEffects.Struck();
    private readonly Particles burst = GearEffects.Merged();

    public UIAnvil(MergeBench bench)
    {
        this.bench = bench;
        slots = [.. PositionOfSlot.Select(CreateSlot)];
        moves = [.. slots.Select(static slot => slot.AddEffect())];
        jolt = AddEffect();
        Size = new Vector2(900, SlotsAboveGround + 160);
        Children =
        [
            new Image("gear/glow") { Anchor = Anchor.Bottom, Size = new Vector2(1500, 900), At = new Vector2(0, -260), IsStretched = true, IsGlow = true, TintOf = Firelight },
            new Widget { Anchor = Anchor.Bottom, At = new Vector2(0, 60), Components = [GearEffects.Embers()] },
            new Image("forge/anvil") { Anchor = Anchor.Bottom, At = new Vector2(-50, -20) },
            slots[0],
            slots[2],
            slots[1],
            hammer,
            new Widget { Anchor = Anchor.Bottom, At = new Vector2(0, SlotsAboveGround + 110), Components = [sparks, burst] },
        ];
    }

    /// <summary>Shows what lies on the bench; a newly picked item drops into its slot.</summary>
    public void ShowBench()
    {
        for (int i = 0; i < slots.Length; i++)
        {
            EquippableItem? item = bench.Positions[PositionOfSlot[i]];
            bool isNew = item != null && slots[i].Item == null;
            slots[i].ShowItem(item);
            WidgetEffect move = moves[i];
            move.Reset();
            if (isNew)
                Tweens.Count(this, 70, 0, 0.3f, height => move.Shift = new Vector2(0, height)).With(Ease.OutBounce);
        }
    }

    /// <summary>The three items fly together and the hammer falls three times. Takes 1.8 seconds.</summary>
    public async Task Forge(EquippableItem merged)
    {
        Tweens.Stop(this);
        try
        {
            Tweens.Count(this, 0, 1, 0.4f, Gather).With(Ease.InBack);
            await Until(Tweens.Count(this, 0, 1, 0.4f, share => PlaceHammer(share, float.Lerp(HammerAtRestTurn, HammerRaisedTurn, share))));
            await Strike(merged.EquipmentRarity, pitch: 1, raiseFor: 0.16f);
            await Strike(merged.EquipmentRarity, pitch: 1.12f, raiseFor: 0.26f);
            await Swing(HammerRaisedTurn, HammerDownTurn, 0.08f, Ease.InQuad);

            Sounds.Play("Gear/Merge");
            Impact(merged.EquipmentRarity);
            burst.Play(merged.EquipmentRarity);
            slots[1].ShowItem(merged);
            moves[0].Alpha = moves[2].Alpha = 0;
            await Until(Tweens.Count(this, 1, 0, 0.6f, share => PlaceHammer(share, float.Lerp(HammerAtRestTurn, HammerDownTurn, share * share))));
        }
        finally
        {
            PlaceHammer(0, HammerAtRestTurn);
        }
    }

    private static Color Firelight() => Color.Hex("FF8A1F").WithAlpha(0.5f + 0.05f * (float)(Math.Sin(RealTime.Now * 3.1) + Math.Sin(RealTime.Now * 7.3) / 2));

    private UIInventorySlot CreateSlot(int position, int index) => new()
    {
        Name = $"MergeSlot{position}",
        TileWidth = 150,
        Anchor = Anchor.Bottom,
        At = new Vector2((index - 1) * SlotPitch, SlotsAboveGround),
        Clicked = () => bench.Remove(position),
        Children = [new Image { Size = new Vector2(100), At = new Vector2(0, 3), Alpha = 0.25f, IsGrey = true, Sprite = () => Placeholder(position) }],
    };

    /// <summary>The hint that an empty slot shows.</summary>
    private string? Placeholder(int position) => bench.Positions[position] != null ? null : slots[1].Picture?.Name ?? "gear/unknown";

    private void Gather(float share)
    {
        for (int i = 0; i < slots.Length; i++)
            (moves[i].Shift, moves[i].Rotation) = (new Vector2((1 - i) * SlotPitch * share, 0), (1 - i) * 9 * share);
    }

    private void PlaceHammer(float shareInHand, float turn) => (hammer.At, hammer.LocalRotation) = (Vector2.Lerp(HammerAtRest, HammerInHand, shareInHand), turn);

    private async Task Strike(ERarity rarity, float pitch, float raiseFor)
    {
        await Swing(HammerRaisedTurn, HammerDownTurn, 0.1f, Ease.InQuad);
        Sounds.Play("Gear/Hammer", pitch: pitch);
        Impact(rarity);
        await Swing(HammerDownTurn, HammerRaisedTurn, raiseFor, Ease.InOutQuad);
    }

    private FlowWait Swing(float from, float to, float seconds, Ease ease) => Until(Tweens.Count(this, from, to, seconds, turn => hammer.LocalRotation = turn).With(ease));

    private void Impact(ERarity rarity)
    {
        sparks.Play(rarity);
        Tweens.Count(this, 1, 0, 0.22f, strength =>
        {
            jolt.Shift = new Vector2(0, -14 * strength);
            foreach (WidgetEffect move in moves)
                move.Scale = new Vector2(1 + 0.2f * strength, 1 - 0.2f * strength);
        }).With(Ease.OutBack);
    }
}
