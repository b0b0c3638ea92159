using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A root in the floor or a wall, from which Nightbriar raises thorns and flowers. Its up axis points into the room.</summary>
public sealed class Enemy11003_TangledRoot(Figure figure) : Component
{
    /// <summary>Thorns and flowers appear on a line of this width, this far off the surface.</summary>
    private const float ZoneWidth = 0.5f;
    private const float ZoneHeight = 0.2f;

    public static SceneObject Create()
    {
        Figure figure = Figures.Create("BriarRoot");
        figure.DrawLayer = DrawLayers.Pickups - 1;
        return new SceneObject { Components = [new Enemy11003_TangledRoot(figure), figure] };
    }

    /// <summary>A random point on the root.</summary>
    public Vector2 GetPosition() => Position + Forward * Dice.Range(-ZoneWidth / 2, ZoneWidth / 2) + Object.Up * ZoneHeight;

    /// <summary>Lights up and writhes, as the warning of a thorn.</summary>
    public void Glow()
    {
        figure.Play(0, "glow");
        figure.Queue(0, "idle", loops: true);
    }

    /// <summary>Shrivels for good.</summary>
    public void Wither() => figure.Play(0, "wither");

    protected override void OnEnabled() => figure.Play(0, "idle", loops: true);
}
