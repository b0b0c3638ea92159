using System.Numerics;

namespace Engine;

/// <summary>The transform of an object. Angles are in degrees counter-clockwise; y points up.</summary>
public partial class SceneObject
{
    private const float ToRadians = MathF.PI / 180;

    private Vector2 localPosition;
    private Vector2 localScale = Vector2.One;
    private float localRotation;
    private bool facesLeft;

    private Matrix3x2 world = Matrix3x2.Identity;
    private bool isWorldKnown = true;

    /// <summary>Whether all but the position of the known matrix is still right, which saves the sine and cosine.</summary>
    private bool isTurnKnown;

    // The position before the current fixed step. Drawing interpolates between both.
    private Vector2 previousPosition;
    private float previousRotation;
    private int movedInStep = -1;
    private bool isPoseHeld;

    public Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;

            RememberPose();
            localPosition = value;
            MarkMoved();
        }
    }

    public float LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;

            RememberPose();
            localRotation = value;
            MarkTurned();
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;

            localScale = value;
            MarkTurned();
        }
    }

    /// <summary>Mirrors this object and everything below it, independent of scale.</summary>
    public bool FacesLeft
    {
        get => facesLeft;
        set
        {
            if (facesLeft == value)
                return;

            facesLeft = value;
            MarkTurned();
        }
    }

    /// <summary>Whether it faces left in the world, including the mirroring of its parents.</summary>
    public bool IsMirrored => WorldMatrix.GetDeterminant() < 0;

    public Vector2 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is not { WorldMatrix: { IsIdentity: false } outer } ? value : Vector2.Transform(value, Inverse(outer));
    }

    /// <summary>The rotation in world space. For a mirrored object, this is the rotation before mirroring.</summary>
    public float Rotation
    {
        get
        {
            Matrix3x2 matrix = WorldMatrix;
            return MathF.Atan2(matrix.M12, IsMirrored ? -matrix.M11 : matrix.M11) / ToRadians;
        }
        set => LocalRotation += value - Rotation;
    }

    /// <summary>Its local x axis as a unit vector in world space. Setting it rotates the object; zero is ignored.</summary>
    public Vector2 Forward
    {
        get => new Vector2(WorldMatrix.M11, WorldMatrix.M12).Unit();
        set
        {
            if (value.LengthSquared() > 1e-10f)
                Rotation = MathF.Atan2(value.Y, IsMirrored ? -value.X : value.X) / ToRadians;
        }
    }

    /// <summary>Its local y axis as a unit vector in world space.</summary>
    public Vector2 Up => new Vector2(WorldMatrix.M21, WorldMatrix.M22).Unit();

    /// <summary>Raised when the transform or the layer changes.</summary>
    internal event Action? Moved;

    /// <summary>Its own movement in the current fixed step, in world space. Movement of its parent and teleports do not count.</summary>
    internal Vector2 StepOffset
    {
        get
        {
            if (isPoseHeld || movedInStep != Host.Current.Time.Steps)
                return Vector2.Zero;

            Vector2 offset = localPosition - previousPosition;
            return Parent == null ? offset : Vector2.TransformNormal(offset, Parent.WorldMatrix);
        }
    }

    public ref readonly Matrix3x2 WorldMatrix
    {
        get
        {
            if (!isWorldKnown)
                FindWorldMatrix();

            return ref world;
        }
    }

    /// <summary>The transform for drawing, interpolated between the last two fixed steps.</summary>
    public Matrix3x2 DrawMatrix
    {
        get
        {
            TimeKeeper time = Host.Current.Time;
            Matrix3x2 local = movedInStep == time.Steps && !isPoseHeld && !time.IsInStep
                ? LocalMatrix(Vector2.Lerp(previousPosition, localPosition, time.Blend), previousRotation + TurnTo(previousRotation, localRotation) * time.Blend)
                : LocalMatrix(localPosition, localRotation);

            return Parent == null ? local : local * Parent.DrawMatrix;
        }
    }

    /// <summary>The interpolated position, for followers, lines and bars. Game logic uses <see cref="Position"/>.</summary>
    public Vector2 DrawPosition => DrawMatrix.Translation;

    /// <summary>Moves the object without interpolating the movement.</summary>
    public void Teleport(Vector2 position)
    {
        Position = position;
        HoldPose();
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    public Vector2 ToLocal(Vector2 world) => Vector2.Transform(world, Inverse(WorldMatrix));

    /// <summary>Called when its transform or an ancestor's has changed.</summary>
    protected virtual void OnMoved()
    {
    }

    private void HoldPose()
    {
        movedInStep = Host.Current.Time.Steps;
        isPoseHeld = true;
    }

    private void RememberPose()
    {
        if (!IsEnabled)
            return;

        TimeKeeper time = Host.Current.Time;
        if (!time.IsInStep || movedInStep == time.Steps)
            return;

        movedInStep = time.Steps;
        isPoseHeld = false;
        previousPosition = localPosition;
        previousRotation = localRotation;
    }

    private void MarkMoved()
    {
        // If this matrix is already invalid, so are those of all descendants.
        if (!isWorldKnown)
            return;

        isWorldKnown = false;
        OnMoved();
        Moved?.Invoke();
        for (int i = 0; i < children.Count; i++)
            children[i].MarkTurned();
    }

    private void MarkTurned()
    {
        isTurnKnown = false;
        MarkMoved();
    }

    /// <summary>Sets the local transform that keeps the world transform below another parent.</summary>
    private void PlaceBelow(SceneObject parent)
    {
        Matrix3x2 local = WorldMatrix * Inverse(parent.WorldMatrix);
        facesLeft = local.GetDeterminant() < 0;
        localPosition = local.Translation;
        localScale = new Vector2(new Vector2(local.M11, local.M12).Length(), new Vector2(local.M21, local.M22).Length());
        localRotation = MathF.Atan2(local.M12, facesLeft ? -local.M11 : local.M11) / ToRadians;
        HoldPose();
    }

    private Matrix3x2 LocalMatrix(Vector2 position, float rotation)
    {
        (float sin, float cos) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation * ToRadians);
        float mirror = facesLeft ? -1 : 1;
        return new Matrix3x2(
            localScale.X * cos * mirror, localScale.X * sin,
            -localScale.Y * sin * mirror, localScale.Y * cos,
            position.X, position.Y);
    }

    private void FindWorldMatrix()
    {
        // Most moving things lie directly below the scene, which stands still.
        if (Parent is { WorldMatrix: { IsIdentity: false } outer })
        {
            world = LocalMatrix(localPosition, localRotation) * outer;
        }
        else if (isTurnKnown)
        {
            world.Translation = localPosition;
        }
        else
        {
            world = LocalMatrix(localPosition, localRotation);
            isTurnKnown = true;
        }

        isWorldKnown = true;
    }

    private static float TurnTo(float from, float to) => MathF.IEEERemainder(to - from, 360);

    private static Matrix3x2 Inverse(Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out Matrix3x2 inverse) ? inverse : Matrix3x2.Identity;
}
