using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The addresses of room objects, and the parts that their templates share. Each stands on its object's position.</summary>
public static class RoomObject
{
    public static string AddressOf(ERoomObject kind) => kind == ERoomObject.Barrier ? Barrier.Address : $"Room/{kind}";

    internal static SpriteGraphic Picture(string sprite) => new(sprite) { DrawLayer = DrawLayers.Pickups - 1 };

    /// <summary>
    /// Lets each world replace a picture by drawing its own: "world2-objects/turret.head" takes the place of
    /// "room-objects/turret.head". Goes on the picture's object.
    /// </summary>
    internal static ObjectRendererPack LookOfWorld(string sprite)
    {
        string part = sprite[sprite.IndexOf('/')..];
        IEnumerable<string> own = Enumerable.Range(1, DataManager.Base.Dungeon.Size).Select(world => $"world{world}-objects{part}");
        return new() { SpritePacks = new Dictionary<GameMode, string[]> { [GameMode.Normal] = [.. own.Select(name => Sprites.Has(name) ? name : sprite)] } };
    }

    internal static SceneObject Holding(Component component) => new(component.GetType().Name) { Components = [component] };

    /// <summary>A trigger that stands on its object.</summary>
    internal static BoxCollider Zone(float width, float height) => new(width, height) { Offset = new Vector2(0, height / 2), IsTrigger = true };

    /// <summary>Calls the action when the hero first enters the zone.</summary>
    internal static PointTrigger OnTouch(Action action, bool resets = false)
    {
        PointTrigger trigger = new() { ResetOnTriggered = resets };
        trigger.OnPointTriggered += action;
        return trigger;
    }

    /// <summary>An endless feedback that makes a picture swell and shrink, to invite a touch.</summary>
    internal static Feedback Pulse(SceneObject picture)
    {
        Feedback pulse = new() { Steps = [new TweenStep(() => picture.PunchScale(0.1f, 0.6f, swings: 3)), new RestStep(1.4f)] };
        pulse.Ended += pulse.Play;
        return pulse;
    }

    internal static CallStep Show(string effect, Component at, float height = 0) =>
        new(() => GameObjectSpawner.Get<EffectAbstract>(effect).Active(at.Position + new Vector2(0, height)));
}
