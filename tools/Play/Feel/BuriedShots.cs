using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Play;

/// <summary>
/// Finds shots that are drawn at full brightness deep inside the ground, where they cannot hit anybody. Call
/// <see cref="Watch"/> after each frame.
/// </summary>
public sealed class BuriedShots
{
    private const float Deep = 0.4f;
    private const byte Faint = 128;

    /// <summary>A shot that ends at the ground may be drawn there for a moment.</summary>
    private const int Moment = 5;

    private static readonly Vector2[] Around = [new(Deep, 0), new(-Deep, 0), new(0, Deep), new(0, -Deep)];

    private readonly Dictionary<SceneObject, int> steps = [];
    private readonly List<SceneObject> shots = [];
    private readonly List<SpriteGraphic> pictures = [];

    /// <summary>The names of their templates.</summary>
    public SortedSet<string> Found { get; } = [];

    public void Watch()
    {
        CopyPool copies = Host.Current.Copies;
        foreach (string address in copies.Addresses)
        {
            shots.Clear();
            copies.FindInUse(address, shots);
            foreach (SceneObject shot in shots.Where(static shot => shot.Layer == LayerId.EnemyProjectile))
            {
                steps[shot] = IsBright(shot) && IsBuried(shot.Position) ? steps.GetValueOrDefault(shot) + 1 : 0;
                if (steps[shot] > Moment)
                    Found.Add(address);
            }
        }
    }

    private static bool IsBuried(Vector2 place) => Around.All(side => Physics.At(place + side, Layers.Ground) != null);

    private bool IsBright(SceneObject shot)
    {
        pictures.Clear();
        shot.FindAllBelow(pictures);
        return pictures.Exists(static picture => picture is { DrawLayer: DrawLayers.Shots, IsEnabled: true, Tint.A: > Faint });
    }
}
