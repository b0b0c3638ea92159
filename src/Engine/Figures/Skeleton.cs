using System.Numerics;

namespace Engine;

/// <summary>
/// The joints, pictures, skins and clips that all figures of one type share. Built from the parts and joints of a
/// drawing.
/// </summary>
public sealed class Skeleton
{
    public const string ROOT = "root";

    private readonly List<Bone> bones = [];
    private readonly Dictionary<string, int> indexes = [];
    private readonly Dictionary<string, Skin> skins = [];
    private readonly Dictionary<string, ClipBinding> clips = [];
    private readonly Dictionary<string, Look> looks = [];
    private readonly SkinPart[] own;
    private readonly Vector2 foot;
    private int figures;

    /// <param name="name">The name in the log.</param>
    /// <param name="parts">The parts from back to front.</param>
    /// <param name="skins">The available skins.</param>
    /// <param name="clips">All clips.</param>
    public Skeleton(string name, IEnumerable<Sprite> parts, IEnumerable<Skin>? skins = null, IEnumerable<Clip>? clips = null)
        : this(name, parts.Select(part => new SkinPart(part)), skins, clips)
    {
    }

    /// <inheritdoc cref="Skeleton(string, IEnumerable{Sprite}, IEnumerable{Skin}, IEnumerable{Clip})"/>
    public Skeleton(string name, IEnumerable<SkinPart> parts, IEnumerable<Skin>? skins = null, IEnumerable<Clip>? clips = null)
    {
        Name = name;
        own = [.. parts];
        foot = FootOf(own);

        foreach (Skin skin in skins ?? [])
            this.skins.Add(skin.Name, skin);

        SkinPart[][] drawings = [own, .. this.skins.Values.Select(skin => skin.Parts)];
        List<string> order = DrawOrder.Of(drawings);
        bones.Add(new Bone(ROOT, -1, default));
        indexes.Add(ROOT, 0);

        foreach (string bone in order)
            AddBone(bone, drawings);

        foreach (SkinPart part in drawings.SelectMany(drawing => drawing))
            AddPicture(part);

        Order = [.. order.Select(IndexOf)];

        foreach (Clip clip in clips ?? [])
            this.clips[clip.Name] = new ClipBinding(clip, this);
    }

    public string Name { get; }

    /// <summary>The picture groups of the skeleton's own parts.</summary>
    public IEnumerable<string> PictureGroups => own.Select(part => part.Sprite.Page.Group).Distinct();

    /// <summary>How the figures aim, or null if they cannot.</summary>
    public Aim? Aim
    {
        get;
        init => AimBinding = (field = value) == null ? null : new AimBinding(value!, this);
    }

    /// <summary>
    /// A loop that every figure plays in addition to other clips, with an individual offset, for example to blink.
    /// </summary>
    public Clip? Habit
    {
        get;
        init => HabitBinding = (field = value) == null ? null : new ClipBinding(value!, this);
    }

    /// <summary>Bones that follow with a delay.</summary>
    public IReadOnlyList<Lag> Lags
    {
        get;
        init
        {
            field = [.. value.Where(lag => IndexOf(lag.Bone) > 0)];
            LagBones = [.. field.Select(lag => IndexOf(lag.Bone))];
        }
    } = [];

    public IEnumerable<string> Skins => skins.Keys;

    public IEnumerable<string> Clips => clips.Keys;

    /// <summary>The bounds of all pictures in the rest pose, in art units from the foot, y up.</summary>
    public Bounds Box => field == default ? field = Measure() : field;

    internal IReadOnlyList<Bone> Bones => bones;

    /// <summary>Bones from back to front.</summary>
    internal int[] Order { get; }

    internal AimBinding? AimBinding { get; private init; }

    internal ClipBinding? HabitBinding { get; private init; }

    internal int[] LagBones { get; private init; } = [];

    public bool Has(string clip) => clips.ContainsKey(clip);

    public bool HasEvent(string clip, string eventName)
    {
        IReadOnlyList<ClipEvent> events = Clip(clip)?.Clip.Events ?? [];
        for (int i = 0; i < events.Count; i++)
        {
            if (events[i].Name == eventName)
                return true;
        }

        return false;
    }

    /// <summary>The duration in seconds, or 0 for an unknown clip.</summary>
    public float DurationOf(string clip) => Clip(clip)?.Clip.Duration ?? 0;

    /// <summary>The offset of the next figure in the habit clip, so that neighbours do not blink together.</summary>
    internal float NextHabitTime() => Interlocked.Increment(ref figures) * 0.618f % 1 * (Habit?.Duration ?? 0);

    internal ClipBinding? Clip(string name) => clips.GetValueOrDefault(name);

    internal Skin? Skin(string name) => skins.GetValueOrDefault(name);

    /// <summary>Returns -1 when there is none.</summary>
    internal int IndexOf(string bone) => indexes.GetValueOrDefault(bone, -1);

    /// <summary>The pictures of a figure that wears these skins. Later skins override earlier ones.</summary>
    internal Look LookIn(IReadOnlyList<Skin> worn)
    {
        string key = string.Join('+', worn.Select(skin => skin.Name));

        // Parallel battles share the skeletons.
        lock (looks)
            return looks.TryGetValue(key, out Look? look) ? look : looks[key] = CreateLook(worn);
    }

    /// <summary>The point that the drawing names as its foot, or else the joint of the root part.</summary>
    private static Vector2 FootOf(SkinPart[] parts)
    {
        SkinPart? lowest = parts.FirstOrDefault(part => part.Parent == null && part.Instead == null) ?? parts.FirstOrDefault();
        return lowest?.Sprite.Points.GetValueOrDefault(ROOT, lowest.Sprite.Pivot) ?? default;
    }

    private int AddBone(string name, SkinPart[][] drawings)
    {
        if (IndexOf(name) is >= 0 and var known)
            return known;

        foreach (SkinPart[] drawing in drawings)
        {
            if (drawing.FirstOrDefault(part => part.Bone == name && part.Instead == null) is not { } part)
                continue;

            int parent = part.Parent == null ? 0 : AddBone(part.Parent, drawings);
            bones.Add(new Bone(name, parent, PlaceOf(part, drawing)) { IsHidden = part.IsHidden });
            indexes.Add(name, bones.Count - 1);
            return bones.Count - 1;
        }

        return 0;
    }

    private void AddPicture(SkinPart part)
    {
        if (part.Instead == null || IndexOf(part.Instead) is not (>= 0 and var bone))
            return;

        if (!bones[bone].Pictures.Contains(part.Bone))
            bones[bone].Pictures.Add(part.Bone);
    }

    private Look CreateLook(IReadOnlyList<Skin> worn)
    {
        Part?[][] parts = [.. bones.Select(bone => new Part?[bone.Pictures.Count])];
        Dress(parts, own);

        foreach (Skin skin in worn)
        {
            Dress(parts, skin.Parts);
            Colour(parts, skin);
        }

        return new Look(parts);
    }

    private void Dress(Part?[][] parts, SkinPart[] drawing)
    {
        foreach (SkinPart picture in drawing)
        {
            if (IndexOf(picture.Instead ?? picture.Bone) is >= 0 and var bone)
                parts[bone][bones[bone].Pictures.IndexOf(picture.Bone)] = new Part(picture.Sprite, PlaceOf(picture, drawing), picture.Tint);
        }
    }

    private void Colour(Part?[][] parts, Skin skin)
    {
        foreach ((string name, Color tint) in skin.Tints)
        {
            if (IndexOf(name) is >= 0 and var bone)
                parts[bone] = [.. parts[bone].Select(part => part == null ? null : part with { Tint = tint })];
        }
    }

    /// <summary>
    /// The position of a picture's joint, in art units from the foot, y up. The joints of a picture from another
    /// drawing are aligned with those of the same name, and its children move with it.
    /// </summary>
    private Vector2 PlaceOf(SkinPart picture, SkinPart[] drawing)
    {
        if (picture.Place is { } place)
            return place;

        Vector2 shift = default;

        for (SkinPart? part = picture; part != null; part = drawing.FirstOrDefault(other => other.Bone == part.Parent))
        {
            string bone = part.Instead ?? part.Bone;

            if (own.FirstOrDefault(own => own.Bone == bone) is { } known)
            {
                shift = known.Sprite.Pivot - part.Sprite.Pivot;
                break;
            }
        }

        return Flipped(picture.Sprite.Pivot + shift - foot);
    }

    private Bounds Measure()
    {
        Bounds box = default;

        for (int i = 0; i < bones.Count; i++)
        {
            if (bones[i].IsHidden || LookIn([]).Parts[i][0] is not { } part)
                continue;

            Vector2 topLeft = part.Pivot + Flipped(part.Sprite.Offset - part.Sprite.Pivot);
            Vector2 bottomRight = topLeft + Flipped(part.Sprite.Size);
            Bounds picture = new(new(topLeft.X, bottomRight.Y), new(bottomRight.X, topLeft.Y));
            box = box == default ? picture : box.Including(picture);
        }

        return box;
    }

    /// <summary>Drawings have y down, figures y up.</summary>
    private static Vector2 Flipped(Vector2 direction) => direction with { Y = -direction.Y };
}
