using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A wooden platform of any length: two end pieces and a stretched middle. Its collider decides the length.</summary>
public sealed class SmallPlatform(NineSliceGraphic mid, SceneObject left, SceneObject right) : Component
{
    /// <summary>The length of both end pieces together.</summary>
    private const float Ends = 3.7f;

    private const float Thickness = 0.32f;

    /// <summary>The height of the middle picture.</summary>
    public float MidSize { get; init; } = 2.08f;

    private BoxCollider Box => field ??= Get<BoxCollider>();

    /// <summary>A platform with the middle of its upper edge at the object.</summary>
    public static SceneObject Create(float length, int world, Color tint)
    {
        const float height = 0.3f;
        string sprite = $"world{world}-ground/plank";
        NineSliceGraphic mid = new(sprite) { DrawLayer = DrawLayers.Ground, Order = -1, Tint = tint };
        SceneObject left = End(facesLeft: false);
        SceneObject right = End(facesLeft: true);

        return new SceneObject("Plank")
        {
            Layer = LayerId.Platform,
            Components =
            [
                new BoxCollider(length, Thickness) { Offset = new Vector2(0, -Thickness / 2), IsOneWay = true },
                new SmallPlatform(mid, left, right) { MidSize = height },
            ],
            Children = [left, right, new SceneObject("Mid") { LocalPosition = new Vector2(0, -height / 2), Components = [mid] }],
        };

        SceneObject End(bool facesLeft) => new("End")
        {
            FacesLeft = facesLeft,
            Components = [new SpriteGraphic($"{sprite}.end") { DrawLayer = DrawLayers.Ground, Order = -1, Tint = tint }],
        };
    }

    /// <param name="width">The length between the end pieces; below 0 they overlap.</param>
    public void Apply(float width)
    {
        mid.Size = new Vector2(width, MidSize);
        mid.IsOn = width > 0;
        left.LocalPosition = left.LocalPosition with { X = -width / 2 };
        right.LocalPosition = right.LocalPosition with { X = width / 2 };
        Box.Size = new Vector2(width + Ends, Thickness);
    }

    protected override void OnEnabled() => Apply(Box.Size.X - Ends);
}
