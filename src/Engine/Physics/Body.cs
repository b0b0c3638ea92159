using System.Numerics;

namespace Engine;

/// <summary>How a body moves. Tables name these by number.</summary>
public enum BodyKind
{
    /// <summary>Falls, is pushed and stops at what is solid.</summary>
    Dynamic = 0,

    /// <summary>Moves with its velocity through everything.</summary>
    Kinematic = 1,

    /// <summary>Stays where it is put.</summary>
    Static = 2,
}

/// <summary>
/// Moves its object in every fixed step, together with all colliders on it and below. Bodies never turn; they go
/// sideways first, then up or down.
/// </summary>
public sealed class Body : Component
{
    private Vector2 force;
    private int enabledIn;

    public BodyKind Kind { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public float Mass { get; set; } = 1;

    /// <summary>The share of its speed that a body loses in a second, roughly.</summary>
    public float Drag { get; set; }

    /// <summary>How strongly it falls, as a factor of the world's gravity.</summary>
    public float GravityFactor { get; set; } = 1;

    /// <summary>The share of its speed that it keeps when it is thrown back by something solid, 0 to 1.</summary>
    public float Bounce { get; set; }

    /// <summary>How strongly the ground brakes what slides on it; 1 as strongly as gravity pulls.</summary>
    public float Friction { get; set; }

    /// <summary>Degrees a second by which the object tumbles. Its boxes stay upright.</summary>
    public float Spin { get; set; }

    /// <summary>What it stands on.</summary>
    public Collider? Ground => GroundContact.Collider;

    public Collider? Ceiling { get; internal set; }

    public Collider? LeftWall { get; internal set; }

    public Collider? RightWall { get; internal set; }

    public bool IsGrounded => Ground != null;

    public bool IsBlockedLeft => LeftWall != null;

    public bool IsBlockedRight => RightWall != null;

    protected internal override bool IsOnlyOne => true;

    internal List<Collider> Colliders { get; } = [];

    /// <summary>A body enabled inside a fixed step moves from the next step on, so it can still be positioned.</summary>
    internal bool IsSettled => enabledIn != Host.Current.Time.Steps;

    internal Footing GroundContact { get; set; }

    /// <summary>A push of one moment: changes the velocity at once.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse / Mass;

    /// <summary>A push that lasts until the next fixed step has moved the body.</summary>
    public void AddForce(Vector2 push) => force += push;

    /// <summary>Drops through the platforms on which it stands; returns false when there are none.</summary>
    public bool Drop(float seconds) => Host.Current.Physics.Drop(this, seconds);

    protected override void OnCreated()
    {
        // Hung on an object that is there already, it takes over the colliders.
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

    /// <summary>The way of one step, with all that changes the velocity meanwhile.</summary>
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
