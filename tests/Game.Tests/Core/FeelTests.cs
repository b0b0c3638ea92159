/*
 * Checks that shakes and entry moves leave scene objects exactly where they belong. The tests
 * build objects in the current scene, start an effect, advance the host's clock and compare
 * positions and scales. A shake runs as a routine on an owner but changes another object, so the
 * owner's life decides when it ends.
 */
using System.Numerics;
using Game.Core;

namespace Game.Tests;

public sealed class FeelTests
{
    [Fact]
    public void Shake_restores_position_and_scale_even_when_interrupted()
    {
        using Host host = new();
        using IDisposable pause = Pause.Hold();
        // The pause is held for the whole test, so the owner must live on real time for its
        // routine to advance.
        SceneObject owner = Scenes.Current.Add(new SceneObject { LivesOn = TimeKind.Real });
        SceneObject thing = Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(3, 4), LocalScale = new Vector2(2) });

        owner.Run(thing.Shake(owner, time: 1, power: 2, scale: 0.5f));
        Assert.Equal(4, thing.LocalScale.X, 0.001f);
        Assert.InRange(Vector2.Distance(new Vector2(3, 4), thing.LocalPosition), 0, 0.3f);

        // Halfway through the one second the scale is halfway back from 4 to 2, so about 3.
        host.Run(0.5);
        Assert.InRange(thing.LocalScale.X, 2.8f, 3.2f);
        // No frame runs after this, so ending the routine must itself put the resting values back.
        owner.SetActive(false);
        Assert.Equal((new Vector2(3, 4), new Vector2(2)), (thing.LocalPosition, thing.LocalScale));
    }

    [Fact]
    public void An_object_that_is_shaken_all_the_time_stays_in_place()
    {
        using Host host = new();
        SceneObject owner = Scenes.Current.Add(new SceneObject());
        SceneObject gun = Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(3, 4) });

        for (int shot = 0; shot < 20; shot++)
        {
            // A shot every 0.1 s overlaps the 0.2 s shake before it. A shake that took the
            // displaced position for the resting one would let the gun drift.
            owner.Run(gun.Shake(owner, time: 0.2f, power: 1, scale: 0.5f));
            host.Run(0.1);
        }

        host.Run(0.2);
        Assert.Equal((new Vector2(3, 4), Vector2.One), (gun.LocalPosition, gun.LocalScale));
    }

    [Theory]
    [InlineData(EMoveStart.TO, 0, 8)]
    [InlineData(EMoveStart.FROM, 8, 5)]
    public void Object_moves_in_when_enabled_below_any_parent(EMoveStart start, float first, float last)
    {
        using Host host = new();
        SceneObject parent = Scenes.Current.Add(new SceneObject { Position = new Vector2(5, 0) });
        SceneObject thing = parent.Add(new SceneObject
        {
            Components = [new TransformDoMove { MoveStart = start, Destination = new Vector2(8, 0), Duration = 0.5f }],
        });

        // TO starts at the object's own place, x = 5 through its parent, so the row's 0 is not
        // used. The end at 8, not 13, shows that Destination is in world space.
        Assert.Equal(start == EMoveStart.TO ? 5 : first, thing.Position.X, 0.001f);
        host.Run(0.6);
        Assert.Equal(last, thing.Position.X, 0.001f);
    }
}
