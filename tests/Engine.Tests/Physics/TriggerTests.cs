/*
 * Checks when trigger contacts begin, stay and end, and how fast swept triggers find what lies on
 * their path. Diary components write a line for each event into one shared list, so a test
 * compares both the events and their order across objects. A line holds the diary's own name, the
 * event and the name of the other object. Some tests change the scene between frames, others from
 * a Caller or a Diary callback, in the middle of a step.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Contact_begins_stays_and_ends_for_both_sides()
    {
        SceneObject zone = World.Zone(0, 0, 1, new Diary("zone", diary.Add));
        SceneObject guest = World.Zone(5, 0, 1, new Diary("guest", diary.Add));
        guest.Name = "Guest";
        host.Frame();
        Assert.Empty(diary);

        guest.Position = zone.Position;
        // The first frame brings the begin and the second the stay. After the guest has left, the
        // first frame brings the end and the second must add nothing.
        host.Frame();
        host.Frame();
        guest.Position = new Vector2(5, 0);
        host.Frame();
        host.Frame();

        Assert.Equal(
            ["zone begins Guest", "guest begins Zone", "zone stays Guest", "guest stays Zone", "zone ends Guest", "guest ends Zone"],
            diary);
    }

    [Theory]
    [InlineData("switched off")]
    [InlineData("destroyed")]
    public void A_contact_ends_for_the_remaining_collider(string fate)
    {
        World.Zone(0, 0, 1, new Diary("zone", diary.Add));
        SceneObject guest = World.Zone(0, 0, 1, new Diary("guest", diary.Add));
        host.Frame();
        // Drops the begin lines of both sides, so that what follows holds just the consequences of
        // the guest's going.
        diary.Clear();

        if (fate == "destroyed")
            guest.Destroy();
        else
            guest.SetActive(false);

        host.Frame();
        host.Frame();

        // The guest gets no end of its own, and the second frame does not repeat the zone's.
        Assert.Equal(["zone ends Zone"], diary);
    }

    [Fact]
    public void Contacts_end_when_only_the_collider_is_disabled()
    {
        SceneObject zone = World.Zone(0, 0, 1, new Diary("zone", diary.Add));
        World.Zone(0, 0, 1);
        host.Frame();

        // Off and on again with no frame in between still counts as an interruption: the old
        // contact ends and a new one begins.
        zone.Get<Collider>().IsOn = false;
        zone.Get<Collider>().IsOn = true;
        host.Frame();

        Assert.Equal(["zone begins Zone", "zone ends Zone", "zone begins Zone"], diary);
    }

    [Fact]
    public void A_collider_disabled_during_a_step_has_no_further_contacts_in_it()
    {
        // The zones are 1 wide and 0.9 apart, so the victim overlaps both neighbours while first
        // and last do not touch. The first contact switches the victim off, after which neither
        // the victim nor the last zone may report anything.
        World.Zone(0, 0, 1, new Diary("first", diary.Add) { Begun = other => other.Object.SetActive(false) });
        World.Zone(0.9f, 0, 1, new Diary("victim", diary.Add));
        World.Zone(1.8f, 0, 1, new Diary("last", diary.Add));

        host.Run(0.1);

        Assert.Equal(["first begins Zone", "first ends Zone"], diary);
    }

    /// <summary>
    /// In 0.02 s these bullets travel 0.4, 1.2 and 10 units, while bullet and wall together are
    /// just 0.25 wide.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(500)]
    public void A_swept_bullet_stops_at_a_thin_wall_and_reports_the_contact_point(float speed)
    {
        World.Solid(3, 0, 0.05f, 4);
        Vector2 place = default;
        Flier bullet = null!;
        // The callback uses the variable bullet, which therefore has to exist before the diary is
        // built. It is called during the run, when the real bullet has been assigned.
        bullet = World.Bullet(0, 0, new Vector2(speed, 0), new Diary("bullet", diary.Add)
        {
            Begun = _ =>
            {
                // The position is read inside the callback, where it has to be the point of
                // contact: the wall's face at 2.975 less the radius of 0.1, so 2.875.
                place = bullet.Position;
                bullet.Object.SetActive(false);
            },
        });

        host.Run(0.5);

        Assert.Equal(["bullet begins Solid"], diary);
        Assert.Equal(3 - 0.025f - 0.1f, place.X, 0.01f);
    }

    [Fact]
    public void Shot_fired_directly_in_front_of_a_wall_hits_it()
    {
        // The bullet's front is at 2.9, just 0.075 before the wall, and at 60 it moves 1.2 in 0.02
        // s. Its very first move must therefore be swept already.
        World.Solid(3, 0, 0.05f, 4);
        SceneObject bullet = World.Bullet(2.8f, 0, Vector2.Zero, new Diary("bullet", diary.Add)).Object;
        bullet.SetActive(false);
        bullet.Add(new Body { Kind = BodyKind.Kinematic, Velocity = new Vector2(60, 0) });

        // Switches the bullet on inside a fixed step, as a weapon fired from game logic would.
        Scenes.Current.Add(new SceneObject()).Add(new Caller { Call = () => bullet.SetActive(true) });
        host.Run(0.06);

        Assert.Equal("bullet begins Solid", diary[0]);
    }

    [Fact]
    public void Piercing_bullet_hits_everything_on_its_path_once_and_in_order()
    {
        // The walls stand at 1.3, 1.6, 1.9 and 2.2. The bullet moves 1 unit in 0.02 s, so it can
        // pass several of them in one step, and they must still be reported by distance.
        for (int i = 1; i <= 4; i++)
            World.Solid(i * 0.3f + 1, 0, 0.1f, 1).Name = $"{i}";

        Flier bullet = World.Bullet(0, 0, new Vector2(50, 0), new Diary("bullet", diary.Add));
        host.Run(0.5);

        Assert.Equal(["1", "2", "3", "4"], diary.Where(line => line.Contains("begins")).Select(line => line[^1..]));
        Assert.Equal(4, diary.Count(line => line.Contains("ends")));
        // Unhindered it gets to 50 * 0.5 = 25, so hits neither stop it nor throw it back.
        Assert.True(bullet.Position.X > 15);
    }

    /// <summary>
    /// Each case takes the bullet from 0 to 6 across the box at 3. The jump is no flight, so the
    /// box must not be hit, in contrast to a Flier, which changes its position step by step.
    /// </summary>
    [Theory]
    [InlineData("teleported")]
    [InlineData("placed between two steps")]
    [InlineData("carried")]
    [InlineData("placed after it was switched on")]
    public void Placed_carried_or_teleported_trigger_is_not_swept(string how)
    {
        World.Solid(3, 0, 1, 1);
        SceneObject parent = Scenes.Current.Add(new SceneObject());
        SceneObject bullet = World.Bullet(0, 0, Vector2.Zero, new Diary("bullet", diary.Add)).Object;
        bullet.SetParent(parent);
        host.Frame();

        if (how == "placed between two steps")
            bullet.Position = new Vector2(6, 0);
        else
            parent.Add(new Caller { Call = Move });

        host.Run(0.1);
        Assert.Equal(6, bullet.Position.X);
        Assert.Empty(diary);

        void Move()
        {
            if (how == "teleported")
                bullet.Teleport(new Vector2(6, 0));
            else if (how == "carried")
                parent.Position = new Vector2(6, 0);
            else
            {
                // Being switched on anew makes the following change of position a placement, even
                // within a fixed step.
                bullet.SetActive(false);
                bullet.SetActive(true);
                bullet.Position = new Vector2(6, 0);
            }
        }
    }

    [Fact]
    public void Contacts_end_when_layers_stop_colliding()
    {
        // Layer 0 now collides with layer 1 alone, so two overlapping zones on layer 0 have no
        // contact. Moving the guest to layer 1 starts one although nothing has changed its place.
        Physics.World.SetCollisions(0, 1 << 1);
        World.Zone(0, 0, 1, new Diary("zone", diary.Add));
        SceneObject guest = World.Zone(0, 0, 1);
        host.Frame();
        Assert.Empty(diary);

        guest.Layer = 1;
        host.Frame();
        Assert.Equal(["zone begins Zone"], diary);
    }

    [Fact]
    public void A_reused_copy_keeps_no_listeners_of_its_earlier_use()
    {
        World.Zone(0, 0, 1, new Diary("zone", diary.Add));
        host.Templates.Add("Spark", () => new SceneObject("Spark")
        {
            Components = [new CircleCollider(0.1f) { IsTrigger = true }, new Diary("spark", diary.Add)],
        }, isReused: true);

        SceneObject spark = host.Copies.Take("Spark");
        spark.SetActive(true);
        host.Frame();
        // The spark goes back while it touches the zone. The zone is told of the end, the spark is
        // not.
        spark.SetActive(false);

        SceneObject again = host.Copies.Take("Spark");
        // The second use is far from the zone, so any further line in the diary would be left over
        // from the first.
        again.Position = new Vector2(9, 9);
        again.SetActive(true);
        host.Frame();

        Assert.Same(spark, again);
        Assert.Equal(["zone begins Spark", "spark begins Zone", "zone ends Spark"], diary);
    }
}
