using System.Numerics;

namespace Engine;

/// <summary>How a body moves. Tables refer to the members by number.</summary>
public enum BodyKind
{
    /// <summary>Affected by gravity and forces, and stopped by solid colliders.</summary>
    Dynamic = 0,

    /// <summary>Moves with its velocity through everything.</summary>
    Kinematic = 1,

    /// <summary>Does not move.</summary>
    Static = 2,
}

/// <summary>
/// Moves its object in every fixed step, together with all colliders on it and below. Bodies never rotate. They
/// move horizontally first, then vertically.
/// </summary>
public sealed class Body : Component
{
    private Vector2 force;
    private int enabledIn;

    public BodyKind Kind { get; set; }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity { get; set; }

    public float Mass { get; set; } = 1;

    /// <summary>The approximate share of its speed that the body loses per second.</summary>
    public float Drag { get; set; }

    /// <summary>Multiplies the world's gravity.</summary>
    public float GravityFactor { get; set; } = 1;

    /// <summary>The share of the speed that is kept after hitting something solid, from 0 to 1.</summary>
    public float Bounce { get; set; }

    /// <summary>How strongly the ground slows down a sliding body. At 1, the deceleration equals gravity.</summary>
    public float Friction { get; set; }

    /// <summary>The rotation of the object in degrees per second. Its boxes stay upright.</summary>
    public float Spin { get; set; }

    /// <summary>The collider that the body stands on, if any.</summary>
    public Collider? Ground => GroundContact.Collider;

    public Collider? Ceiling { get; internal set; }

    public Collider? LeftWall { get; internal set; }

    public Collider? RightWall { get; internal set; }

    public bool IsGrounded => Ground != null;

    public bool IsBlockedLeft => LeftWall != null;

    public bool IsBlockedRight => RightWall != null;

    protected internal override bool IsOnlyOne => true;

    internal List<Collider> Colliders { get; } = [];

    /// <summary>A body enabled inside a fixed step moves from the next step on, so that it can still be positioned.</summary>
    internal bool IsSettled => enabledIn != Host.Current.Time.Steps;

    internal Footing GroundContact { get; set; }

    /// <summary>Changes the velocity at once.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse / Mass;

    /// <summary>Applies a force until the next fixed step.</summary>
    public void AddForce(Vector2 push) => force += push;

    /// <summary>Falls through the platforms below the body. Returns false when there are none.</summary>
    public bool Drop(float seconds) => Host.Current.Physics.Drop(this, seconds);

    protected override void OnCreated()
    {
        // A body that is added to an existing object takes over its colliders.
        if (!Object.IsEnabled)
            return;

        foreach (Collider collider in Object.FindAllBelow<Collider>())
            if (collider.IsEnabled)
                collider.FindBody();
    }

    protected override void OnEnabled()
    {
        LetGo();
        force = Vector2.Zero;
        enabledIn = Host.Current.Time.Steps;
        Host.Current.Physics.Add(this);
    }

    protected override void OnDisabled()
    {
        Host.Current.Physics.Remove(this);
        LetGo();
    }

    /// <summary>Calculates the movement of one step, and updates the velocity.</summary>
    internal Vector2 Advance(Vector2 gravity, float step)
    {
        if (Kind == BodyKind.Dynamic)
        {
            Velocity += (gravity * GravityFactor + force / Mass) * step;
            Velocity /= 1 + Drag * step;

            if (IsGrounded && Friction > 0)
                Velocity = Velocity with { X = Brake(Velocity.X, Friction * gravity.Length() * step) };
        }

        if (Spin != 0)
            Object.LocalRotation += Spin * step;

        force = Vector2.Zero;
        return Velocity * step;
    }

    private static float Brake(float speed, float loss) => MathF.Abs(speed) <= loss ? 0 : speed - MathF.CopySign(loss, speed);

    private void LetGo()
    {
        GroundContact = default;
        Ceiling = LeftWall = RightWall = null;
    }
}
