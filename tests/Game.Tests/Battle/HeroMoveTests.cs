/*
 * Steers a hero through simulated time and checks his jumps, falls, wall climbing, platforms and
 * jetpack. Each test builds its own arena or room, gives orders through the MoveHandler and then
 * runs frames, since an order shows its effect only as time passes. Jump stands for pressing the
 * button and ReleaseJump for letting go, so the time run between them is how long it is held. The
 * last test replays one scripted course at several frame rates and compares the written logs.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Play;

namespace Game.Tests;

public sealed class HeroMoveTests
{
    [Theory]
    [InlineData(0.06f, 1, 1.9f)]
    [InlineData(1, 1, 3.45f)]
    [InlineData(1, 2, 6.8f)]
    public void Holding_the_jump_button_longer_jumps_higher(float held, int jumps, float height)
    {
        using Arena arena = new();
        MoveHandler hero = arena.AddHero().MoveHandler!;

        float top = 0;
        for (int i = 0; i < jumps; i++)
        {
            hero.Jump();
            // Each jump is watched for 0.36 seconds. A hold time of 1 lies beyond that, so the
            // button is never let go in those cases.
            for (float time = 0; time < 0.36f; time += 0.02f)
            {
                if (time >= held)
                    hero.ReleaseJump();
                // After the release the limit becomes 9, which this loop does not reach, so
                // ReleaseJump is called once.
                held = time >= held ? 9 : held;
                arena.Host.Frame();
                top = MathF.Max(top, hero.Position.Y);
            }
        }

        Assert.Equal(height, top, 0.15f);
    }

    [Fact]
    public void Jump_press_counts_shortly_before_landing_and_just_after_leaving_an_edge()
    {
        using Arena arena = new();
        PlayerController hero = arena.AddHero();
        MoveHandler move = hero.MoveHandler!;
        // With a single jump allowed, the second rise cannot be a jump in mid-air; it has to come
        // from the remembered press.
        hero.SetBaseStat(StatKey.JumpCount, 1);

        move.Jump();
        Assert.True(arena.Host.RunUntil(() => hero.GetBody().Velocity.Y < -12 && hero.Position.Y < 1, 1));
        // Pressed while still falling. The press must be kept and carried out on landing, within
        // 0.12 seconds.
        move.Jump();
        Assert.True(arena.Host.RunUntil(() => hero.GetBody().Velocity.Y > 10, 0.12));

        arena.AddGround(20, 2.5f, 4, 1);
        // The block reaches from 18 to 22 with its top at 3, so the hero stands half a unit from
        // the right edge.
        hero.SetPosition(new Vector2(21.5f, 3));
        move.ReleaseJump();
        arena.Host.Run(0.4);
        Assert.True(move.IsGrounded);
        move.Move(Vector2.UnitX);
        Assert.True(arena.Host.RunUntil(() => !move.IsGrounded, 1));
        // He has already left the ground here, and the press must still count as a jump from the
        // edge.
        move.Jump();
        arena.Host.Frame();
        Assert.True(hero.GetBody().Velocity.Y > 10);
    }

    [Fact]
    public void Passing_upwards_through_a_platform_is_no_landing()
    {
        using Arena arena = new();
        arena.AddGround(0, 2, 6, 0.4f, isPlatform: true);
        PlayerController hero = arena.AddHero();
        MoveHandler move = hero.MoveHandler!;
        int landings = 0;
        move.OnCharacterLanded += _ => landings++;

        move.Jump();
        arena.Host.Run(0.2);
        Assert.Equal((0, 1), (landings, move.JumpIndex));
        arena.Host.Run(0.6);
        // The platform spans 1.8 to 2.2 in height. He passes it from below without a landing and
        // gets his one landing when he comes down on its top.
        Assert.Equal((1, 2.2f), (landings, MathF.Round(hero.Position.Y, 2)));

        move.Move(-Vector2.UnitY);
        arena.Host.Run(0.5);
        // The drop through the platform ends on the floor with a second landing, and an order
        // straight down does not count as moving.
        Assert.Equal((2, 0, false), (landings, MathF.Round(hero.Position.Y, 2), move.IsMoving));
    }

    [Fact]
    public void A_jump_under_a_low_ceiling_ends_with_a_landing()
    {
        using Arena arena = new();
        // The underside is at 2, barely above the hero's head, so the jump is stopped almost at
        // once and must still end properly.
        arena.AddGround(0, 2.5f, 4, 1);
        MoveHandler move = arena.AddHero().MoveHandler!;
        int landings = 0;
        move.OnCharacterLanded += _ => landings++;

        move.Jump();
        arena.Host.Run(0.18);
        Assert.Equal((1, 0), (landings, move.JumpIndex));
    }

    [Fact]
    public void Holding_a_wall_slows_the_fall_and_restores_all_jumps()
    {
        using Arena arena = new();
        arena.AddGround(4, 4, 1, 8);
        PlayerController hero = arena.AddHero(x: 2.4f);
        MoveHandler move = hero.MoveHandler!;
        hero.SetBaseStat(StatKey.ClimbDrag, 20);

        move.Move(Vector2.UnitX);
        move.Jump();
        arena.Host.Run(0.6);
        Assert.True(move.IsClimbing);
        // The jump count is back at 0 although he is in the air, because the wall has given him
        // his jumps back.
        Assert.Equal(0, move.JumpIndex);
        Assert.InRange(hero.GetBody().Velocity.Y, -4, 0);

        move.Move(-Vector2.UnitX);
        move.Jump();
        arena.Host.Run(0.1);
        Assert.False(move.IsClimbing);
        // The face of the wall is at 3.5, so being left of 2.6 shows that the jump took him clear
        // of it.
        Assert.InRange(hero.Position.X, 0, 2.6f);
    }

    /// <summary>The walls go on high above the drawing of a room, but not for ever.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_hero_who_climbs_a_side_wall_stays_inside_any_room(int side) => Assert.Empty(MapFiles.Names.AsParallel().Where(name =>
    {
        const int jumps = 40;
        using EmptyRoom room = new(name);
        room.Hero.SetBaseStat(StatKey.ClimbDrag, 20);
        MoveHandler move = room.Hero.MoveHandler!;
        // The wall renews the jumps, so he can climb on without end. Forty rounds of 0.3 seconds
        // make at least twelve seconds of climbing in each room.
        for (int i = 0; i < jumps; i++)
        {
            move.Move(new Vector2(side, 0));
            move.Jump();
            room.Host.Run(0.3);
            move.ReleaseJump();
            room.Host.Frame();
        }

        Bounds inside = MapFiles.Get(name).Boundary;
        // True marks a room that he has got out of, so a failure lists the names of those rooms.
        return room.Hero.Position.X < inside.Left || room.Hero.Position.X > inside.Right;
    }));

    [Theory]
    [InlineData(0.06)]
    [InlineData(0.1)]
    [InlineData(0.14)]
    [InlineData(0.2)]
    [InlineData(0.3)]
    public void A_quick_double_tap_gives_two_jumps(double pause)
    {
        using Arena arena = new();
        MoveHandler move = arena.AddHero().MoveHandler!;

        move.Jump();
        arena.Host.Run(0.04);
        move.ReleaseJump();
        // The pause is counted from the first press to the second, so the 0.04 seconds of holding
        // are taken off: a pause of 0.06 leaves 0.02 between release and press.
        arena.Host.Run(pause - 0.04);
        move.Jump();
        arena.Host.Run(0.04);
        move.ReleaseJump();
        arena.Host.Run(0.2);

        Assert.Equal(2, move.JumpIndex);
    }

    [Theory]
    [InlineData(0.01f, 0, 3.4f)]
    [InlineData(0.24f, 0, 3.4f)]
    [InlineData(-0.25f, 1, 3.4f)]
    [InlineData(0.3f, 0, 1.25f)]
    public void A_jump_goes_on_past_the_corner_of_a_ceiling(float overlap, int run, float height)
    {
        using Arena arena = new();
        arena.AddGround(2, 3.5f, 4, 1);
        // The hero reaches 0.35 to each side and the ceiling begins at x = 0, so the overlap is
        // how far he stands under it. At 0.24 he slips past the corner to the full 3.4; at 0.3 he
        // is stopped at 1.25. The negative value starts him outside and lets him run in.
        PlayerController hero = arena.AddHero(x: overlap - 0.35f);
        MoveHandler move = hero.MoveHandler!;

        float top = 0;
        move.Jump();
        for (int i = 0; i < 20; i++)
        {
            move.Move(new Vector2(run, 0));
            arena.Host.Frame();
            top = MathF.Max(top, hero.Position.Y);
        }

        Assert.Equal(height, top, 0.15f);
    }

    /// <summary>The door stands a little behind the front of its lintel.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1)]
    [InlineData(1.08f)]
    [InlineData(1.7f)]
    [InlineData(3)]
    public void A_jump_at_the_closed_door_of_a_boss_room_is_as_high_as_any_other(float speed)
    {
        using EmptyRoom room = new("OldTrees");
        MoveHandler move = room.Hero.MoveHandler!;
        room.Hero.SetBaseStat(StatKey.SpeedMove, move.MoveSpeed * speed);
        float door = Scenes.Find<Battle.Barrier>()!.Position.X;

        for (float distance = 0.8f; distance < 3; distance += 0.05f)
        {
            // Stopping and placing him anew keeps the movement of the previous attempt out of this
            // one.
            move.Stop();
            room.StandAt(new Vector2(door - distance, 0));
            move.Move(Vector2.UnitX);
            float top = 0;
            room.Jump(1, () => top = MathF.Max(top, move.Position.Y));
            // An unhindered full jump reaches about 3.45, so catching on the lintel would show as
            // a lower top.
            Assert.True(top > 3.3f, $"{top} high from {distance} before the door");
        }
    }

    /// <summary>
    /// The platform tops are at 2 and 4, and he starts on the upper one. Holding for 0.1 or 0.7
    /// seconds takes him through one of them; the second gives way somewhere between 0.7 and 0.9.
    /// </summary>
    [Theory]
    [InlineData(0.1, 2)]
    [InlineData(0.7, 2)]
    [InlineData(0.9, 0)]
    public void Holding_down_drops_through_one_platform_at_a_time(double held, float height)
    {
        using Arena arena = new();
        arena.AddGround(0, 1.8f, 6, 0.4f, isPlatform: true);
        arena.AddGround(0, 3.8f, 6, 0.4f, isPlatform: true);
        PlayerController hero = arena.AddHero();
        hero.SetPosition(new Vector2(0, 4));
        arena.Host.Run(0.1);

        for (double time = 0; time < held; time += 0.02)
        {
            hero.MoveHandler!.Move(-Vector2.UnitY);
            arena.Host.Frame();
        }

        hero.MoveHandler!.Stop();
        // Leaves time to finish a fall, so that the height is read at rest.
        arena.Host.Run(0.5);
        Assert.Equal(height, hero.Position.Y, 0.05f);
    }

    [Fact]
    public void One_press_gives_one_flight_with_the_jetpack()
    {
        using Arena arena = new();
        PlayerController hero = arena.AddHero();
        MoveHandler move = hero.MoveHandler!;
        move.AddAddOn(new Jetpack());

        move.Jump();
        arena.Host.Run(0.3);
        Assert.True(arena.Host.RunUntil(() => move.IsGrounded, 5));
        // The button has not been released since the first press, and still no second flight may
        // begin.
        Assert.False(arena.Host.RunUntil(() => hero.Position.Y > 0.2f, 1));
    }

    [Fact]
    public void Jetpack_lifts_the_hero_until_its_fuel_is_used_up()
    {
        using Arena arena = new();
        PlayerController hero = arena.AddHero();
        MoveHandler move = hero.MoveHandler!;
        move.AddAddOn(new Jetpack());

        move.Jump();
        arena.Host.Run(1.2);
        Assert.InRange(hero.Position.Y, 2, 12);
        // He comes down with the button still held, so it is the fuel that ends the flight.
        Assert.True(arena.Host.RunUntil(() => move.IsGrounded, 3));
    }

    /// <summary>Edges, a wall, platforms and a low passage, steered by the battle's clock.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void Same_input_gives_the_same_run_at_every_frame_rate(int rate) => Assert.Equal(RunCourse(50), RunCourse(rate));

    private static string RunCourse(int rate)
    {
        using Arena arena = new();
        arena.AddGround(8, 1, 4, 2);
        arena.AddGround(13, 3, 3, 0.4f, isPlatform: true);
        // The underside is at 1.9, which leaves just enough room for the hero to walk beneath;
        // this is the low passage.
        arena.AddGround(20, 2.9f, 6, 2);
        arena.AddGround(27, 2.5f, 1, 5);

        PlayerController hero = arena.AddHero();
        Course course = hero.Object.Add(new Course(hero.MoveHandler!));
        // Five seconds hold more than the 240 steps of 0.02 seconds that the log covers, whatever
        // the frame rate.
        for (double time = 0; time < 5; time += 1d / rate)
            arena.Host.Frame(1d / rate);

        return course.Log;
    }

    /// <summary>
    /// Sits on the hero's object, gives him the scripted orders and writes down where he lands. It
    /// counts fixed steps instead of frames, so the orders fall on the same steps at every frame
    /// rate.
    /// </summary>
    private sealed class Course(MoveHandler hero) : Component
    {
        private readonly (int Step, Action Act)[] script =
        [
            (1, () => hero.Move(Vector2.UnitX)),
            (35, hero.Jump), (60, hero.ReleaseJump),
            (75, hero.Jump), (90, hero.Jump), (99, hero.ReleaseJump),
            (130, () => hero.Move(new Vector2(1, -1))),
            (200, hero.Jump), (212, hero.Jump), (214, hero.ReleaseJump),
        ];

        private int step;
        /// <summary>
        /// The highest point since the last note; each call of Note starts it afresh.
        /// </summary>
        private float top;

        public string Log { get; private set; } = "";

        protected override void OnCreated() => hero.OnCharacterLanded += _ => Note("landed");

        protected override void OnFixedUpdate(float delta)
        {
            // Counting comes before the script is searched, so the first step is number 1, as the
            // script expects.
            step++;
            top = MathF.Max(top, Position.Y);
            foreach ((int at, Action act) in script)
                if (at == step)
                    act();
            if (step == 240)
                Note("end");
        }

        private void Note(string what)
        {
            // The number of steps after the 240th can differ with the frame rate, so later
            // landings are left out of the log.
            if (step <= 240)
                Log += $"{step}: {what} at {Position.X:0.000}, {Position.Y:0.000}, top {top:0.000}\n";
            top = 0;
        }
    }
}
