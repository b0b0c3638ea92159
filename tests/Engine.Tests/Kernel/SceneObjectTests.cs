using CsCheck;

namespace Engine.Tests.Kernel;

public sealed class SceneObjectTests
{
    private const int Count = 6;

    private enum Act
    {
        Move,
        Remove,
        Show,
        Hide,
        Destroy,
    }

    [Fact]
    public void Every_part_belongs_to_what_it_hangs_below_whatever_was_moved() =>
        Gen.Select(Gen.Enum<Act>(), Gen.Int[0, Count - 1], Gen.Int[-1, Count - 1]).Array[1, 30].Sample(acts =>
        {
            using Host host = new();
            SceneObject[] things = [.. Enumerable.Range(0, Count).Select(Create)];
            foreach (SceneObject thing in things)
                Scenes.Current.Add(thing);

            foreach ((Act act, int which, int where) in acts)
            {
                SceneObject thing = things[which];
                SceneObject parent = where < 0 ? Scenes.Current : things[where];
                if (act == Act.Move && thing.IsAlive && parent.IsAlive && parent != thing && !parent.IsBelow(thing))
                    parent.Add(thing);
                else if (act == Act.Remove && thing.IsAlive)
                    thing.Remove();
                else if (act is Act.Show or Act.Hide)
                    thing.SetActive(act == Act.Show);
                else if (act == Act.Destroy)
                    thing.Destroy();

                foreach (SceneObject one in things)
                    AssertTies(one, host);
            }
        }, iter: 2000);

    /// <summary>Two bodies, a widget, and objects that have none of their own.</summary>
    private static SceneObject Create(int number)
    {
        SceneObject thing = number == 2 ? new Widget() : new SceneObject();
        if (number < 2)
            thing.Add(new Body());

        thing.Add(new BoxCollider(1, 1));
        thing.Add(new SpriteGraphic());
        return thing;
    }

    private static void AssertTies(SceneObject thing, Host host)
    {
        bool isThere = thing.IsAlive && thing.IsActive && (thing.Parent == Scenes.Current || thing.Parent is { IsActiveInScene: true });
        Collider collider = thing.Get<Collider>();
        Graphic graphic = thing.Get<Graphic>();
        Body? body = isThere ? thing.FindAbove<Body>() : null;

        Assert.Equal((isThere, isThere, isThere), (thing.IsActiveInScene, collider.IsEnabled, graphic.IsEnabled));
        Assert.Same(body, collider.Body);
        Assert.True(body == null || body.Colliders.Contains(collider));
        Assert.Equal(isThere && thing.FindAbove<Widget>() == null ? 1 : 0, host.Renderer.Graphics.Count(one => one == graphic));
    }
}
