using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A solid cell of ice that cracks when the hero touches it and is gone a second later.</summary>
public sealed class IceTileBox(SpriteGraphic picture, Collider solid) : TileInstanceBase, ITriggerListener
{
    private const float ShakeSeconds = 1;
    private const float VanishSeconds = 0.1f;

    /// <summary>A little larger than the cell, so that it notices a body that rests against it.</summary>
    private const float SensorSize = 1.04f;

    public EIceTileBox EIce { get; init; }

    /// <summary>Seconds from the touch until it vanishes.</summary>
    public float TimeDelay { get; init; } = 1;

    /// <summary>Seconds from the touch until it no longer carries.</summary>
    public float TimeDelayCollider { get; init; } = 1;

    public string VFX_Ice_Broken { get; init; } = "VFX_Ice_Broken";

    /// <summary>The cracks, from first to last.</summary>
    public IReadOnlyList<Sprite> Frames { get; init; } = [];

    public bool IsBroken { get; private set; }

    /// <summary>A tile around its own middle.</summary>
    public static SceneObject Create(EIceTileBox ice, int world)
    {
        string sprite = $"world{world}-ground/ice";
        SpriteGraphic picture = new(ice == EIceTileBox.Fixed ? $"{sprite}.fixed" : sprite) { DrawLayer = DrawLayers.Ground };
        BoxCollider solid = new();
        IceTileBox tile = new(picture, solid) { EIce = ice, Frames = [.. Enumerable.Range(1, 3).Select(frame => Sprites.Get($"{sprite}.crack.{frame}"))] };

        return new SceneObject("Ice")
        {
            Layer = LayerId.Zone,
            Components = [tile, new BoxCollider(SensorSize, SensorSize) { IsTrigger = true }],
            Children =
            [
                new SceneObject("Solid") { Tag = MapBuilder.GroundTag, Layer = LayerId.Ground, Components = [solid] },
                new SceneObject("Picture") { Components = [picture] },
            ],
        };
    }

    public void OnTriggerBegin(Collider other)
    {
        if (EIce == EIceTileBox.Fixed || IsBroken || other.Object.FindAbove<ActorBase>()?.Tagger.HasTag(ETag.Player) != true)
            return;

        IsBroken = true;
        Delay(TimeDelayCollider, () => solid.IsOn = false);
        Run(Break());
    }

    private async Task Break()
    {
        picture.Object.Shake(new Vector2(Dice.Range(0.05f, 0.1f)), ShakeSeconds);
        foreach (Sprite frame in Frames)
        {
            picture.Sprite = frame;
            await Wait((TimeDelay - VanishSeconds) / Frames.Count);
        }

        GameObjectSpawner.Get<EffectAbstract>(VFX_Ice_Broken).Active(Position);
        await Wait(VanishSeconds);
        RemoveTile();
        Object.SetActive(false);
    }
}
