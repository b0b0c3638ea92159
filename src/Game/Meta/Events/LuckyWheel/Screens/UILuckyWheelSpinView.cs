/*
 * Draws the wheel and animates it to a field that the caller names. StartSpin moves Angle a little
 * each frame through MoveTo, which also makes the pointer click as fields pass, and LightUp marks
 * the prize at the end. A skipped turn stops wherever it is, and the caller must then call Land to
 * set the wheel on its field, light it and silence the whirr. Angles count counter-clockwise, and
 * field n sits n * 45 degrees from the top of the disc.
 */
using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The wheel with its lamps and its pointer. It only animates a turn: the caller says where it ends.</summary>
public sealed class UILuckyWheelSpinView : Widget
{
    private const float TimeSpin = 3;
    private const int NumberSpin = 4;
    /// <summary>
    /// A whole-number division, which is exact for 8 fields: 360 / 8 = 45. A count that does not
    /// divide 360 would leave a gap in the circle.
    /// </summary>
    private const int FieldDegrees = 360 / LuckyWheelTable.Fields;
    private const float PrizeRadius = 216;
    private const int Lamps = 24;
    private const float LampRadius = 337;

    private static readonly Color LampLight = Color.Hex("FFD23E").WithAlpha(0.6f);

    private readonly Sprite rim = Sprites.Get("wheel/rim");
    private readonly Sprite lamp = Sprites.Get("wheel/lamp");
    private readonly Sprite stand = Sprites.Get("wheel/stand");
    private readonly Image highlightReward = new(Kit.Glow) { Size = new Vector2(330), IsGlow = true, IsActive = false };
    /// <summary>
    /// Turns the disc, and with it the prizes and the glow, which are its children.
    /// </summary>
    private readonly WidgetEffect rotation;
    private readonly WidgetEffect flick;
    private readonly Particles stars;
    private readonly SoundSource whirr = new() { Clip = Sounds.Find("SFX/UI/sfx_wheel") };

    public UILuckyWheelSpinView(LuckyWheelTable table)
    {
        Size = new Vector2(740);
        Image disc = new("wheel/disc") { Size = new Vector2(650), Children = [highlightReward, .. table.Rows.Select(Prize)] };
        Widget hinge = new() { At = new Vector2(0, 374), Size = new Vector2(140), Children = [new Image("wheel/pointer") { Size = new Vector2(105, 140), At = new Vector2(0, -22) }] };
        (rotation, flick) = (disc.AddEffect(), hinge.AddEffect());
        stars = Celebration.AddBurst(highlightReward, LampLight);
        Components = [whirr];
        Children = [disc, new Image("wheel/hub") { Size = new Vector2(170) }, hinge];
    }

    /// <summary>The field under the pointer.</summary>
    public int Field => ((int)MathF.Round(-Angle / FieldDegrees) % LuckyWheelTable.Fields + LuckyWheelTable.Fields) % LuckyWheelTable.Fields;

    /// <summary>Degrees, counter-clockwise.</summary>
    private float Angle
    {
        get => rotation.Rotation;
        set => rotation.Rotation = value;
    }

    /// <summary>Turns until the field is under the pointer, or until the turn is skipped.</summary>
    public async Task StartSpin(int target, Func<bool> isSkipped)
    {
        // Put out first, because Land takes a lit field as a sign that the turn has had its
        // ending.
        highlightReward.SetActive(false);
        // Folding the angle into a single turn looks the same and keeps it from growing with each
        // spin.
        float from = Angle %= 360;
        // For target 3 and a random 15, RestingAngle gives -150 and the disc ends at 1440 - 150 =
        // 1290. Field reads that as 3: -1290 / 45 rounds to -29, which wraps to 3.
        float to = NumberSpin * 360 + RestingAngle(target);
        double start = RealTime.Now;
        whirr.Play();
        await Until(() => isSkipped() || Advance());
        // After a skip, the glow and the end of the sound are left to Land.
        if (!isSkipped())
            LightUp(target);

        bool Advance()
        {
            // Falls from 1 to exactly 0 in three seconds, and the 0 ends the wait. Its cube slows
            // the wheel towards the end: at half time 0.5 cubed is 0.125, so 87.5% of the way is
            // done.
            float left = 1 - Math.Min((float)(RealTime.Now - start) / TimeSpin, 1);
            MoveTo(float.Lerp(to, from, left * left * left));
            return left == 0;
        }
    }

    /// <summary>Jumps to a field, unless it rests there already.</summary>
    public void Land(int target)
    {
        // Going on would shift a turn that was watched to the end to another random angle and play
        // its ending twice.
        if (Field == target && highlightReward.IsActive)
            return;

        Angle = RestingAngle(target);
        LightUp(target);
    }

    /// <summary>
    /// The pointer swings back by a share that depends on time and not on the frame rate; after
    /// 0.05 seconds about half of the flick is left.
    /// </summary>
    protected override void OnUpdate(float delta) => flick.Rotation *= MathF.Exp(-14 * delta);

    protected override void Draw(Batch batch)
    {
        Vector2 centre = DrawnArea.Centre;
        batch.Light(centre, 1200, LampLight.WithAlpha(0.3f));
        batch.Centered(stand, centre - new Vector2(0, 300));
        batch.Centered(rim, centre);

        // Moves the lit lamps, one in three, on by four places a second, and by one more for each
        // 30 degrees of the disc's angle.
        int step = (int)(RealTime.Now * 4 + Math.Abs(Angle) / 30);
        for (int i = 0; i < Lamps; i++)
        {
            Vector2 place = centre + Towards(i * 360f / Lamps) * LampRadius;
            bool isLit = i % 3 == step % 3;
            batch.Centered(lamp, place, Color.White.WithAlpha(isLit ? 1 : 0.4f));
            if (isLit)
                batch.Light(place, 70, LampLight);
        }
    }

    /// <summary>A random angle on the field, beside its middle and clear of its pegs.</summary>
    private static float RestingAngle(int target) => -Dice.Range(5, 20) - FieldDegrees * target;

    /// <summary>
    /// A unit vector, counted counter-clockwise from straight up: 0 gives (0, 1) and 90 gives (-1,
    /// 0).
    /// </summary>
    private static Vector2 Towards(float degrees) => new(-MathF.Sin(float.DegreesToRadians(degrees)), MathF.Cos(float.DegreesToRadians(degrees)));

    private static Widget Prize(LuckyWheelEntity row)
    {
        Widget prize = new() { Size = new Vector2(124), At = Towards(row.Id * FieldDegrees) * PrizeRadius, TouchMode = TouchMode.Transparent };
        // Turned by its own place on the disc, so that it stands nearly upright once its field is
        // under the pointer.
        prize.AddEffect().Rotation = row.Id * FieldDegrees;
        if (row.Reward.Data is { } loot)
            prize.Add(new Widget { Size = new Vector2(108), LocalScale = new Vector2(1.25f) }).Add(UIHelper.CreateLootIcon(loot));
        return prize;
    }

    private void LightUp(int target)
    {
        whirr.Stop();
        highlightReward.At = Towards(target * FieldDegrees) * PrizeRadius;
        highlightReward.SetActive(true);
        Sounds.Play("Events/Prize");
        // The glow has just moved, so its layout is brought up to date before the stars burst from
        // it.
        highlightReward.EnsureLayout();
        stars.Play();
    }

    private void MoveTo(float angle)
    {
        // Compared with the field after the move, so a frame that crosses several fields gives one
        // click and one flick.
        int before = Field;
        Angle = angle;
        if (Field == before)
            return;

        flick.Rotation = -26;
        Sounds.Play("Wheel/Peg");
    }
}
