using System.Numerics;

namespace Engine;

/// <summary>
/// A cut-out character that plays clips. It is either a component in the world or stands alone, in which case its owner calls <see
/// cref="Advance"/> and <see cref="Draw(Batch, in Matrix3x2)"/>. The pose is computed only when it is drawn or queried, so headless
/// battles pay only for the events.
/// </summary>
public sealed partial class Figure : Graphic
{
    private const float Reach = 0.4f;

    private readonly ClipPlayer player;
    private readonly Pose pose;
    private readonly LagState[] lags;
    private readonly List<Skin> worn = [];
    private Look look;
    private bool isPoseKnown;
    private float sincePose;
    private double habitTime;
    private float flash = float.NegativeInfinity;

    public Figure(Skeleton skeleton, params ReadOnlySpan<string> skins)
    {
        Skeleton = skeleton;
        pose = new Pose(skeleton);
        player = new ClipPlayer(skeleton, pose, this);
        lags = new LagState[skeleton.Lags.Count];
        look = skeleton.LookIn(worn);
        habitTime = skeleton.NextHabitTime();

        foreach (string skin in skins)
            Wear(skin);
    }

    public Skeleton Skeleton { get; }

    /// <summary>The speed of all clips. 1 is normal, 0 pauses them.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>A colour over the whole figure, with its strength as opacity, for example blue for frozen enemies.</summary>
    public Color Cover { get; set; } = Color.Clear;

    /// <summary>Whether the figure is only updated by calls of <see cref="Advance"/>.</summary>
    public bool IsManual { get; set; }

    /// <summary>In the world, figures follow slow motion.</summary>
    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    /// <summary>Larger than the rest pose, since limbs and weapons may extend beyond it.</summary>
    public override Bounds Bounds
    {
        get
        {
            Bounds box = Skeleton.Box;
            return BoundsOf(new Bounds(box.Min * Renderer.ART_UNIT, box.Max * Renderer.ART_UNIT).GrownBy(Reach));
        }
    }

    /// <summary>The bounds of the rest pose without protruding parts.</summary>
    public Bounds Body
    {
        get
        {
            Bounds box = Skeleton.Box;
            return BoundsOf(Bounds.Around(box.Centre * Renderer.ART_UNIT, box.Size * Renderer.ART_UNIT * 0.8f));
        }
    }

    public override void Draw(Batch batch) => Draw(batch, Object.DrawMatrix);

    /// <param name="batch">The batch to draw with.</param>
    /// <param name="matrix">Transforms the figure's local space, with its foot at the origin, to the current space.</param>
    public void Draw(Batch batch, in Matrix3x2 matrix)
    {
        UpdatePose();
        float unit = batch.ArtUnit;
        Color cover = flash > 0 ? Color.White : Cover;
        bool isAimingHigh = Skeleton.AimBinding is { } aim && aimStrength > 0.5f && aim.IsBehind(aimAngle);

        foreach (int bone in isAimingHigh ? Skeleton.AimBinding!.OrderBehind : Skeleton.Order)
        {
            int picture = pose.Pictures[bone];

            if (picture < 0 || (look.Parts[bone][picture] ?? look.Parts[bone][0]) is not { } part)
                continue;

            float alpha = 1 + pose.Values[bone * Pose.CHANNELS + (int)Channel.Fade];

            if (alpha <= 0)
                continue;

            Matrix3x2 posed = pose.Places[bone];
            posed.Translation = Vector2.Transform(part.Pivot, posed) * unit;
            Color tint = Tint == Color.White ? part.Tint : part.Tint.Times(Tint);
            batch.Sprite(part.Sprite, posed * matrix, alpha < 1 ? tint.Faded(alpha) : tint, cover);
        }
    }

    /// <summary>Advances all clips by some seconds.</summary>
    public void Advance(float seconds)
    {
        float scaled = seconds * MathF.Max(TimeScale, 0);
        flash -= seconds;
        AdvanceAim(seconds);
        player.Advance(scaled);
        sincePose += scaled;
        habitTime += scaled;
        isPoseKnown = false;
    }

    protected override void OnCreated() => player.RememberStart();

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // A reused copy starts in the state of its template.
        if (IsReused)
            player.Restart();
    }

    protected override void OnAnimate(float delta)
    {
        if (!IsManual)
            Advance(delta);
    }

    private bool IsReused
    {
        get
        {
            for (SceneObject? at = Object; at != null; at = at.Parent)
            {
                if (at.Copy != null)
                    return true;
            }

            return false;
        }
    }

    private void UpdatePose()
    {
        if (isPoseKnown)
            return;

        isPoseKnown = true;
        pose.Reset();

        if (Skeleton.HabitBinding is { } habit)
            pose.Add(habit, habitTime.Within(habit.Clip.Duration));

        player.Apply();
        Skeleton.AimBinding?.Apply(pose, aimAngle, aimStrength);
        Swing();
        pose.Finish();
        sincePose = 0;
    }

    private void Swing()
    {
        for (int i = 0; i < lags.Length; i++)
        {
            int bone = Skeleton.LagBones[i];
            float target = pose.LeanOf(bone);
            pose.Turn(bone, lags[i].Follow(Skeleton.Lags[i], target, sincePose) - target);
        }
    }
}
