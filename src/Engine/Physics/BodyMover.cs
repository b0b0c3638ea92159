/*
 * Works out how far a body gets in a step and what it touches. Move takes the wanted motion from
 * Body.Advance; for a dynamic body, Slide replaces it with the sum of a push out of overlaps, the
 * ride on the ground and the motion itself, each limited by Go. The position changes only at the
 * end, so the helpers receive the offset so far and shift the boxes by it. Touch stores the
 * contacts, which the next step reads, and queues impacts until RaiseImpacts.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Moves a body by one step, first horizontally, then vertically. A body passes colliders that it only touches
/// slightly, so it never gets stuck between two tiles.
/// </summary>
internal sealed class BodyMover(PhysicsWorld world)
{
    private const int X = 0;
    private const int Y = 1;

    /// <summary>How deep two colliders may overlap without a collision.</summary>
    private const float Skin = 0.005f;

    /// <summary>Slower bodies do not bounce, so that they come to rest.</summary>
    private const float SlowestBounce = 0.5f;

    private readonly List<Impact> impacts = [];

    public void Move(Body body, float step)
    {
        Vector2 motion = body.Advance(world.Gravity, step);

        // Other kinds skip the collision tests and keep their full motion.
        if (body.Kind == BodyKind.Dynamic)
            motion = Slide(body, motion, step);

        if (motion != Vector2.Zero)
            body.Position += motion;
    }

    /// <summary>Raises the impact callbacks after all bodies have moved.</summary>
    public void RaiseImpacts()
    {
        // A callback must not lead back to Move, because adding an impact during this loop makes
        // the enumeration throw.
        foreach (Impact impact in impacts)
            impact.Notify();

        impacts.Clear();
    }

    /// <summary>Ignores all platforms below the body.</summary>
    public bool Drop(Body body, float seconds)
    {
        bool isDropped = false;

        foreach (Collider collider in body.Colliders)
        {
            if (collider.IsTrigger)
                continue;

            Bounds feet = collider.Bounds;
            // A strip from 0.01 below the collider up to its bottom edge, enough to find what it
            // stands on.
            feet = new Bounds(feet.Min - new Vector2(0, 2 * Skin), new Vector2(feet.Right, feet.Bottom));

            foreach (ColliderEntry entry in world.Solids(collider, feet))
            {
                // The platform's top must be within Skin of the feet, so platforms that merely
                // cross the strip are not dropped through.
                if (!entry.Collider.IsOneWay || MathF.Abs(entry.Shape.Bounds.Top - collider.Bounds.Bottom) > Skin)
                    continue;

                world.Ignore(collider, entry.Collider, seconds);
                isDropped = true;
            }
        }

        return isDropped;
    }

    private Vector2 Slide(Body body, Vector2 motion, float step)
    {
        // Overlaps go first, because Go does not stop at a solid that is already entered deeper
        // than its allowance.
        Vector2 moved = FreeOf(body, step);

        // The ground comes from the previous step's Touch. Riding on it is limited by walls but
        // records no contact.
        Vector2 ride = body.GroundContact.Moved;
        if (ride != Vector2.Zero)
        {
            moved.X += Go(body, moved, X, ride.X, step, out _);
            moved.Y += Go(body, moved, Y, ride.Y, step, out _);
        }

        moved.X += Go(body, moved, X, motion.X, step, out Collider? wall);
        moved.Y += Go(body, moved, Y, motion.Y, step, out Collider? floor);

        Touch(body, motion, wall, floor);
        return moved;
    }

    /// <summary>Moves the body along one axis, and returns the distance and the obstacle.</summary>
    private float Go(Body body, Vector2 moved, int axis, float distance, float step, out Collider? met)
    {
        // Without movement nothing is met, so a contact lasts only while the motion presses
        // against it.
        met = null;
        if (distance == 0)
            return 0;

        float free = MathF.Abs(distance);
        Vector2 reach = Vector2.Zero;
        reach[axis] = distance;

        foreach (Collider collider in body.Colliders)
        {
            if (collider.IsTrigger)
                continue;

            Bounds box = collider.Bounds.MovedBy(moved);

            // The area covers the box at both ends of the movement, so a fast body cannot skip a
            // thin solid.
            foreach (ColliderEntry entry in world.Solids(collider, box.Including(box.MovedBy(reach))))
            {
                Bounds other = entry.Shape.Bounds;
                // On the other axis, an overlap of up to Skin only grazes: a body sliding over a
                // floor is not stopped by the side of the next tile.
                if (Overlap(box, other, 1 - axis) <= Skin || !IsInTheWay(body, collider, entry.Collider, axis, distance))
                    continue;

                float gap = distance > 0 ? other.Min[axis] - box.Max[axis] : box.Min[axis] - other.Max[axis];
                float allowance = entry.Collider.IsOneWay ? Skin + RiseOf(entry.Collider, step) : Skin;

                // A slightly negative gap also counts and moves the body back: with a distance of
                // 0.1 and a gap of -0.003, the result is -0.003. For a one-way platform rising
                // 0.06 per step, gaps down to -0.065 are accepted.
                if (gap >= -allowance && gap < free)
                {
                    free = gap;
                    met = entry.Collider;
                }
            }
        }

        return distance > 0 ? free : -free;
    }

    /// <summary>Moves a body out of solid colliders that overlap it, but not into others.</summary>
    private Vector2 FreeOf(Body body, float step)
    {
        Vector2 moved = Vector2.Zero;

        foreach (Collider collider in body.Colliders)
        {
            if (collider.IsTrigger)
                continue;

            foreach (ColliderEntry entry in world.Solids(collider, collider.Bounds))
            {
                if (entry.Collider.IsOneWay || !IsInTheWay(body, collider, entry.Collider, X, 0))
                    continue;

                // Read again for each solid, since an earlier push may already have ended this
                // overlap.
                Bounds box = collider.Bounds.MovedBy(moved);
                Bounds other = entry.Shape.Bounds;
                float wide = Overlap(box, other, X);
                float high = Overlap(box, other, Y);

                if (wide <= Skin || high <= Skin)
                    continue;

                // Leaves by the shorter way: 0.2 wide and 0.9 high gives a sideways push of 0.2,
                // away from the solid's centre. Go does not stop at this solid, whose gap is below
                // -Skin, but does at others in the way.
                if (wide < high)
                    moved.X += Go(body, moved, X, box.Centre.X < other.Centre.X ? -wide : wide, step, out _);
                else
                    moved.Y += Go(body, moved, Y, box.Centre.Y < other.Centre.Y ? -high : high, step, out _);
            }
        }

        return moved;
    }

    /// <summary>
    /// The body's own colliders never block it, and a one-way platform blocks only downward
    /// movement.
    /// </summary>
    private bool IsInTheWay(Body body, Collider collider, Collider other, int axis, float distance) =>
        other.Body != body
        && (!other.IsOneWay || (axis == Y && distance < 0))
        && !world.Ignores(collider, other);

    /// <summary>
    /// Must run before the stored contacts are replaced, as an impact is queued only if that side
    /// was free in the previous step. Its speed is the one before the bounce.
    /// </summary>
    private void Touch(Body body, Vector2 motion, Collider? wall, Collider? floor)
    {
        Vector2 velocity = body.Velocity;

        Collider? left = motion.X < 0 ? wall : null;
        Collider? right = motion.X > 0 ? wall : null;
        Collider? ground = motion.Y < 0 ? floor : null;
        Collider? ceiling = motion.Y > 0 ? floor : null;

        if (wall != null)
        {
            if ((left != null && body.LeftWall == null) || (right != null && body.RightWall == null))
                impacts.Add(new Impact(body, wall, new Vector2(-MathF.Sign(motion.X), 0), MathF.Abs(velocity.X)));

            velocity.X = ThrownBack(velocity.X, body.Bounce);
        }

        if (floor != null)
        {
            if ((ground != null && !body.IsGrounded) || (ceiling != null && body.Ceiling == null))
                impacts.Add(new Impact(body, floor, new Vector2(0, -MathF.Sign(motion.Y)), MathF.Abs(velocity.Y)));

            velocity.Y = ThrownBack(velocity.Y, body.Bounce);
        }

        body.Velocity = velocity;
        body.LeftWall = left;
        body.RightWall = right;
        body.Ceiling = ceiling;
        body.GroundContact = ground == null ? default : new Footing(ground);
    }

    /// <summary>
    /// With a bounce of 0.5, a speed of -4 becomes 2, while -0.4 becomes 0.
    /// </summary>
    private static float ThrownBack(float speed, float bounce) =>
        MathF.Abs(speed) < SlowestBounce ? 0 : -speed * bounce;

    /// <summary>
    /// Negative when the two are apart: 0 to 1 and 3 to 4 give -2.
    /// </summary>
    private static float Overlap(Bounds one, Bounds other, int axis) =>
        MathF.Min(one.Max[axis], other.Max[axis]) - MathF.Max(one.Min[axis], other.Min[axis]);

    /// <summary>A rising platform also catches a body whose feet it has just passed.</summary>
    private static float RiseOf(Collider platform, float step) =>
        platform.Body is { } body ? MathF.Max(body.Velocity.Y, 0) * step : 0;
}
