using System.Numerics;

namespace Engine;

/// <summary>Positions of bones, and aiming.</summary>
public sealed partial class Figure
{
    // Long enough for a visible movement, and short enough for shots to leave in the direction of the gun.
    private const float AimSeconds = 0.05f;
    private const float AimChangeSeconds = 0.12f;

    private float aimAngle;
    private float aimStrength;

    /// <summary>The angle above straight ahead in degrees. Null leaves the arms to the clips.</summary>
    public float? AimAngle { get; set; }

    /// <summary>Aims at a world position, as far as the joints allow.</summary>
    public void AimAt(Vector2 place)
    {
        if (Skeleton.AimBinding is not { } aim)
            return;

        Vector2 offset = Object.ToLocal(place) - Skeleton.Bones[aim.Pointer].Joint * Renderer.ART_UNIT;
        AimAngle = MathF.Atan2(offset.Y, offset.X) * (180 / MathF.PI);
    }

    /// <summary>
    /// The world position and rotation of a bone's joint, or of a named point of its picture, such as "head",
    /// "muzzle" or "reed.2/muzzle".
    /// </summary>
    public BonePlace PlaceOf(string point) => PlaceOf(point, Object.DrawMatrix, Renderer.ART_UNIT);

    /// <param name="point">The name of the bone or point.</param>
    /// <param name="matrix">Transforms the figure's local space to the space of the result.</param>
    /// <param name="unit">The length of an art unit in the figure's local space.</param>
    public BonePlace PlaceOf(string point, in Matrix3x2 matrix, float unit)
    {
        UpdatePose();
        (int bone, Vector2 rest) = Find(point);
        Matrix3x2 posed = pose.Places[bone];
        posed.Translation = Vector2.Transform(rest, posed) * unit;
        return new BonePlace(posed * matrix);
    }

    private (int Bone, Vector2 Spot) Find(string point)
    {
        int bone = Skeleton.IndexOf(point);

        if (bone >= 0)
            return (bone, Skeleton.Bones[bone].Joint);

        int end = point.LastIndexOf('/');
        ReadOnlySpan<char> owner = end < 0 ? "" : point.AsSpan(0, end);
        string name = point[(end + 1)..];

        foreach (int index in Skeleton.Order)
        {
            int picture = Math.Max((int)pose.Pictures[index], 0);

            if ((end < 0 || owner.SequenceEqual(Skeleton.Bones[index].Name)) &&
                look.Parts[index][picture] is { } part && part.Sprite.Points.TryGetValue(name, out Vector2 at))
                return (index, part.Pivot + (at - part.Sprite.Pivot) * new Vector2(1, -1));
        }

        Logger.Missing($"[Figure] \"{Skeleton.Name}\" has no bone or point \"{point}\".");
        return default;
    }

    private void AdvanceAim(float seconds)
    {
        if (Skeleton.AimBinding is not { } aim)
            return;

        float strength = AimAngle == null ? 0 : 1;
        aimStrength += Math.Clamp(strength - aimStrength, -seconds / AimChangeSeconds, seconds / AimChangeSeconds);

        if (AimAngle is not { } wanted)
            return;

        float angle = aim.Limit(wanted);
        aimAngle = aimStrength <= seconds / AimChangeSeconds
            ? angle
            : angle + (aimAngle - angle) * MathF.Exp(-seconds / AimSeconds);
    }
}

/// <summary>The position and rotation of a point on a figure.</summary>
public readonly record struct BonePlace(Matrix3x2 Matrix)
{
    public Vector2 Position => Matrix.Translation;

    /// <summary>The direction of the bone's local x axis, for example along a barrel.</summary>
    public Vector2 Forward => Vector2.Normalize(new Vector2(Matrix.M11, Matrix.M12));

    public static implicit operator Vector2(BonePlace place) => place.Position;
}
