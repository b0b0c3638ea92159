using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The addresses of room objects, and the parts that their templates share. Each stands on its object's position.</summary>
public static class RoomObject
{
    public static string AddressOf(ERoomObject kind) => $"Room/{kind}";

    /// <summary>The object as a world has it, with that world's pictures and damage; the common one where there is no such template.</summary>
    public static string AddressOf(ERoomObject kind, int world) =>
        $"{AddressOf(kind)}_World{world}" is var own && Host.Current.Templates.Has(own) ? own : AddressOf(kind);

    /// <summary>A world's own drawing of a picture, if it has one: "world2-objects/jump" takes the place of "room-objects/jump".</summary>
    internal static string SpriteIn(int world, string sprite) =>
        $"world{world}-objects{sprite[sprite.IndexOf('/')..]}" is var own && Sprites.Has(own) ? own : sprite;

    /// <summary>A world's own row of a value, if it has one: "[Urchin]Dmg_World2" takes the place of "[Urchin]Dmg".</summary>
    internal static ValueConfigSearch ValueIn(int world, string key) =>
        new($"{key}_World{world}" is var own && DataManager.Base.GeneralConfig.Has(own) ? own : key);

    internal static SpriteGraphic Picture(string sprite) => new(sprite) { DrawLayer = DrawLayers.Pickups - 1 };

    /// <summary>Gives a picture that never changes the look of the campaign's current world. Goes on the picture's object.</summary>
    internal static ObjectRendererPack LookOfWorld(string sprite) => new()
    {
        SpritePacks = new Dictionary<GameMode, string[]>
        {
            [GameMode.Normal] = [.. Enumerable.Range(1, Backdrop.WorldCount).Select(world => SpriteIn(world, sprite))],
        },
    };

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
