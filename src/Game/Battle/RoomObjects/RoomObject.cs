using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The addresses of room objects and shared parts of their templates. Each object stands on its position.</summary>
public static class RoomObject
{
    public static string AddressOf(ERoomObject kind) => $"Room/{kind}";

    /// <summary>The address of a world's own version of the object, or of the common one if there is none.</summary>
    public static string AddressOf(ERoomObject kind, int world) =>
        $"{AddressOf(kind)}_World{world}" is var own && Host.Current.Templates.Has(own) ? own : AddressOf(kind);

    /// <summary>A world's own version of a picture, such as "world2-objects/jump" for "room-objects/jump", if it exists.</summary>
    internal static string SpriteIn(int world, string sprite) =>
        $"world{world}-objects{sprite[sprite.IndexOf('/')..]}" is var own && Sprites.Has(own) ? own : sprite;

    /// <summary>A world's own configuration row, such as "[Urchin]Dmg_World2" for "[Urchin]Dmg", if there is one.</summary>
    internal static ValueConfigSearch ValueIn(int world, string key) =>
        new($"{key}_World{world}" is var own && DataManager.Base.GeneralConfig.Has(own) ? own : key);

    internal static SpriteGraphic Picture(string sprite) => new(sprite) { DrawLayer = DrawLayers.Pickups - 1 };

    /// <summary>Gives a static picture the look of the campaign's current world. Add it to the picture's object.</summary>
    internal static ObjectRendererPack LookOfWorld(string sprite) => new()
    {
        SpritePacks = new Dictionary<GameMode, string[]>
        {
            [GameMode.Normal] = [.. Enumerable.Range(1, Backdrop.WorldCount).Select(world => SpriteIn(world, sprite))],
        },
    };

    internal static SceneObject Holding(Component component) => new(component.GetType().Name) { Components = [component] };

    /// <summary>A trigger whose lower edge is at the object's position.</summary>
    internal static BoxCollider Zone(float width, float height) => new(width, height) { Offset = new Vector2(0, height / 2), IsTrigger = true };

    /// <summary>Calls the action when the hero first enters the zone.</summary>
    internal static PointTrigger OnTouch(Action action, bool resets = false)
    {
        PointTrigger trigger = new() { ResetOnTriggered = resets };
        trigger.OnPointTriggered += action;
        return trigger;
    }

    /// <summary>An endless feedback that makes a picture pulse to attract attention.</summary>
    internal static Feedback Pulse(SceneObject picture)
    {
        Feedback pulse = new() { Steps = [new TweenStep(() => picture.PunchScale(0.1f, 0.6f, swings: 3)), new RestStep(1.4f)] };
        pulse.Ended += pulse.Play;
        return pulse;
    }

    internal static CallStep Show(string effect, Component at, float height = 0) =>
        new(() => GameObjectSpawner.Get<EffectAbstract>(effect).Active(at.Position + new Vector2(0, height)));
}
