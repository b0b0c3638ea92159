using System.Numerics;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Play;

/// <summary>A hero alone in a map, under the battle's camera, for measuring what the player sees of a jump.</summary>
public sealed class EmptyRoom : IDisposable
{
    private readonly Map map;

    public EmptyRoom(string name, Vector2? window = null)
    {
        Host = Startup.Start(new HostOptions { Seed = 1 });
        Host.Window.Resize(window ?? new Vector2(1280, 720));
        map = Scenes.Current.Add(Host.Templates.Create($"Map/{name}")).Get<Map>();
        Scenes.Current.Add(new SceneObject("Camera") { Components = [new CameraController()] });
        Hero = Actors.Spawn(HeroTemplates.AddressOf(EHero.NormalHero), Vector2.Zero, HeroFactory.GetHeroStat(EHero.NormalHero, 0, 0), start: false);
        Hero.Locks.Damage.Hold();
        Rooms.PlaceHero(Hero, map);
    }

    public Host Host { get; }

    public Character Hero { get; }

    /// <summary>The highest place of each part of the room on which a hero can stand.</summary>
    public IEnumerable<Vector2> Heights => map.Routes.ReachableFrom(map.Layout.Start)
        .GroupBy(static place => place.X / 4)
        .Select(part => map.Layout.FootOf(part.MaxBy(static place => place.Y)));

    /// <summary>Lets the hero stand somewhere until the view is at rest.</summary>
    public void StandAt(Vector2 place)
    {
        Hero.SetPosition(place);
        Hero.GetBody().Velocity = Vector2.Zero;
        CameraController.Instance!.Jump();
        Host.Run(0.3);
    }

    /// <summary>Jumps from where the hero stands, and again at the highest point, until it has landed.</summary>
    /// <param name="watch">Called after each frame.</param>
    /// <param name="frame">The length of a frame in seconds.</param>
    public void Jump(int jumps, Action watch, double frame = TimeKeeper.Step)
    {
        const double longest = 5;
        const double takeOff = 0.1;
        MoveHandler mover = Hero.MoveHandler!;
        mover.Jump();
        for (double time = frame; time < longest && (time < takeOff || !mover.IsGrounded); time += frame)
        {
            if (mover.JumpIndex < jumps && mover.Body.Velocity.Y <= 0 && !mover.IsGrounded)
                mover.Jump();
            Host.Frame(frame);
            watch();
        }

        mover.ReleaseJump();
    }

    public void Dispose() => Host.Dispose();
}
