using System.Numerics;

namespace Game.Battle;

/// <summary>What the ordinary enemies of the reef fire.</summary>
internal static class World6Shots
{
    public const string Spine = "EnemyShot/Spine";
    public const string WeaponSpine = "EnemyShot/WeaponSpine";
    public const string Bubble = "EnemyShot/Bubble";

    /// <summary>Nine bubbles above one another. The gap is at the height of a single jump.</summary>
    public const string BubbleWall = "EnemyShot/BubbleWall";

    private static readonly float[] WallHeights = [-0.4f, 0.15f, 0.7f, 4.7f, 5.25f, 5.8f, 6.35f, 6.9f, 7.45f];

    public static void Register(Templates templates)
    {
        AddStraight(templates, Spine, "spine");
        AddStraight(templates, Bubble, "bubble");
        templates.Add(WeaponSpine, () => EnemyShots.OfWeapon("world6-shots/spine"), isReused: true);
        templates.Add(BubbleWall, Wall, isReused: true);
    }

    /// <summary>Adds a shot that points where it flies, with a picture from the reef's sheet.</summary>
    public static void AddStraight(Templates templates, string address, string picture) => templates.Add(
        address,
        () => EnemyShots.Pointing(EnemyShots.Picture($"world6-shots/{picture}")),
        isReused: true);

    private static SceneObject Wall()
    {
        SceneObject[] markers = [.. WallHeights.Select(_ => new SceneObject("Marker") { Components = [new PositionHell()] })];
        return new SceneObject { Components = [new PatternBulletHellBase(), new UprightWall(markers)], Children = markers };
    }

    /// <summary>A pattern that is turned to the left would stand on its head, with its gap in the ground.</summary>
    private sealed class UprightWall(SceneObject[] markers) : Component
    {
        protected override void OnEnabled()
        {
            for (int i = 0; i < markers.Length; i++)
                markers[i].LocalPosition = new Vector2(0, Forward.X < 0 ? -WallHeights[i] : WallHeights[i]);
        }
    }
}
