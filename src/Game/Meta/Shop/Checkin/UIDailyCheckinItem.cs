/*
 * Builds one day of the check-in and animates its claim. The constructor fixes the title, rewards
 * and sizes once, while the stamp, tint and background ask the service for the current state, so a
 * claim shows without a rebuild. A ClaimDailyCheckin event with this day's number starts Stamp,
 * which moves two effects: press for the stamp alone and sway for the whole leaf.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One calendar leaf. Today's sways and shines; one that was claimed carries a stamp.</summary>
public sealed class UIDailyCheckinItem : Widget
{
    private const float StampSeconds = 0.2f;

    private static readonly Color Faded = Color.Hex("B9A9B8");

    private readonly Sprite leaf = Sprites.Get("shop/leaf");
    private readonly Sprite today = Sprites.Get("shop/leaf.today");
    private readonly DailyCheckinService checkin;
    private readonly int day;
    private readonly WidgetEffect sway;
    private readonly WidgetEffect press;

    public UIDailyCheckinItem(DailyCheckinService checkin, int day, bool isLarge)
    {
        (this.checkin, this.day) = (checkin, day);
        Name = $"Day{day + 1}";
        string title = LocalizeText.GetLocalize("Common/Title_Day", day + 1);
        // Rewards without data go before the cut to two, so they take no slot from a valid one.
        LootParams[] rewards = [.. checkin.RewardsOf(day).Where(static loot => loot.Data != null).Take(DailyCheckinTable.MostRewards)];
        // Two small slots and their gap take 2 * 112 + 12 = 236, which fits the page's 280 wide
        // cell.
        float slotWidth = isLarge ? 170 : rewards.Length > 1 ? 112 : 144;
        Image stamp = new("shop/stamp")
        {
            Name = "Stamp",
            Size = new Vector2(isLarge ? 260 : 130),
            At = isLarge ? new Vector2(40, 20) : new Vector2(-74, -8),
            TouchMode = TouchMode.Transparent,
            IsShown = () => checkin.IsClaimed(day),
        };
        (sway, press) = (AddEffect(), stamp.AddEffect());
        // Tilts the stamps differently, yet the same on every visit: day 0 gets 8, day 1 gets 1,
        // day 2 gets -6 and day 3 gets 8 - 21 % 20 = 7.
        press.Rotation = 8 - day * 7 % 20;
        Children =
        [
            new Label { Text = () => title, Style = TextStyle.Button, Anchor = Anchor.Top, Margin = new Edges(52, 26, 52, 0) },
            new Image("gear/rays") { IsActive = isLarge, Size = new Vector2(380), At = new Vector2(0, 40), Tint = Color.Hex("FFB627"), Components = [new Spinner { DegreesPerSecond = 12 }] },
            new Image(ChestLook.Golden.Picture) { IsActive = isLarge, Size = new Vector2(270), At = new Vector2(0, 64) },
            new Row { Spacing = 12, At = new Vector2(0, isLarge ? -168 : -34), Children = [.. rewards.Select(loot => UILootSlot.Create(loot.Data!, slotWidth, hasTooltip: true))] },
            stamp,
        ];
    }

    private bool IsClaimable => day == checkin.CurrentDay && checkin.CanClaim;

    protected override void OnEnabled()
    {
        // Stamp animates this scale, so each showing starts again from full size.
        press.Scale = Vector2.One;
        Listen(EventKey.ClaimDailyCheckin, claimed =>
        {
            if (claimed == day)
                Run(Stamp());
        });
    }

    /// <summary>
    /// Swings between -1.6 and 1.6; the 0 sets the leaf upright once the day is claimed.
    /// </summary>
    protected override void OnUpdate(float delta) => sway.Rotation = IsClaimable ? 1.6f * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 3) : 0;

    protected override void Draw(Batch batch)
    {
        if (IsClaimable)
            batch.Ellipse(Matrix3x2.Identity, DrawnArea.GrownBy(110), TextStyle.Small.Color.WithAlpha(0.8f), TextStyle.Small.Color.WithAlpha(0), solid: 0.4f);
        batch.NineSlice(IsClaimable ? today : leaf, Matrix3x2.Identity, DrawnArea, checkin.IsClaimed(day) ? Faded : Color.White);
    }

    /// <summary>
    /// The stamp shrinks from 2.6 to full size first, so the sound and the leaf's bounce come as it
    /// lands. The bounce may use sway too, because OnUpdate writes only its rotation.
    /// </summary>
    private async Task Stamp()
    {
        await Until(Tweens.Count(this, 2.6f, 1, StampSeconds, scale => press.Scale = new Vector2(scale)).With(Ease.InCubic));
        Sounds.Play("Shop/Stamp");
        Tweens.Count(this, 0.92f, 1, StampSeconds, scale => sway.Scale = new Vector2(scale)).With(Ease.OutBack);
    }
}
