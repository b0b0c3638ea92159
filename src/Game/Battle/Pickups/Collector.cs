using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Picks up the collectables that touch its character while the character lives.</summary>
public sealed class Collector : Component, ITriggerListener
{
    private const float DefaultRadius = 0.55f;
    private const float MagnetRadius = 1.9f;

    private Character? character;

    /// <summary>A collector with its magnet, to be placed in the middle of a character.</summary>
    public static SceneObject Create(Vector2 middle)
    {
        Collector collector = new();
        return new SceneObject("Collector")
        {
            Layer = LayerId.Collector,
            LocalPosition = middle,
            Components = [collector, new CircleCollider { Radius = DefaultRadius, IsTrigger = true }],
            Children =
            [
                new SceneObject("Magnet")
                {
                    Layer = LayerId.Collector,
                    Components = [new ItemCatcher(collector), new CircleCollider { Radius = MagnetRadius, IsTrigger = true }],
                },
            ],
        };
    }

    public void SetUp(Character? owner) => character = owner;

    public void OnTriggerBegin(Collider other)
    {
        if (character is { IsDead: false })
            other.Find<ICollectable>()?.Collect(this);
    }

    protected override void OnEnabled() => SetUp(Object.FindAbove<Character>());
}
