/*
 * Supplies the scenes and helper components for the physics tests. The World methods add an object
 * with its collider to the current scene, so a Host has to be set up before they are called. Flier
 * and Caller act within fixed steps, while Diary turns trigger events into text that a test can
 * compare.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Builds what the physics tests play with. Everything is on layer 0 unless said.</summary>
internal static class World
{
    /// <summary>
    /// The position is the centre, so a floor at y = -0.5 with height 1 has its top at 0. Without a
    /// Body the object stays where it is put.
    /// </summary>
    public static SceneObject Solid(float x, float y, float width, float height, bool isOneWay = false, int layer = 0) =>
        Scenes.Current.Add(new SceneObject("Solid")
        {
            LocalPosition = new Vector2(x, y),
            Layer = layer,
            Components = [new BoxCollider(width, height) { IsOneWay = isOneWay }],
        });

    /// <summary>A body of 1 x 2 whose position is its feet.</summary>
    public static Body Walker(float x, float y)
    {
        Body body = new();
        Scenes.Current.Add(new SceneObject("Walker")
        {
            LocalPosition = new Vector2(x, y),
            Components = [body, new BoxCollider(1, 2) { Offset = new Vector2(0, 1) }],
        });
        return body;
    }

    public static SceneObject Zone(float x, float y, float size, params Component[] components) =>
        Scenes.Current.Add(new SceneObject("Zone")
        {
            LocalPosition = new Vector2(x, y),
            Components = [new BoxCollider(size, size) { IsTrigger = true }, .. components],
        });

    /// <summary>
    /// Returns the Flier rather than the object, so that a test can read the position as the bullet
    /// moves. It flies by Speed alone; further components, such as a Diary, come after it.
    /// </summary>
    public static Flier Bullet(float x, float y, Vector2 speed, params Component[] components)
    {
        Flier flier = new() { Speed = speed };
        Scenes.Current.Add(new SceneObject("Bullet")
        {
            LocalPosition = new Vector2(x, y),
            Components = [new CircleCollider(0.1f) { IsTrigger = true, IsSwept = true }, flier, .. components],
        });
        return flier;
    }
}

/// <summary>Moves its object as bullets do, by its place.</summary>
internal sealed class Flier : Component
{
    public Vector2 Speed { get; set; }

    /// <summary>
    /// Changes the position directly instead of giving a Body a velocity, so it is up to the swept
    /// collider to notice what lies between the old and the new place.
    /// </summary>
    protected override void OnFixedUpdate(float step) => Position += Speed * step;
}

/// <summary>Calls something once, inside a fixed step.</summary>
internal sealed class Caller : Component
{
    public required Action Call { get; init; }

    protected override void OnFixedUpdate(float step)
    {
        Call();
        // Switching itself off after the call is what keeps it from calling again in the next
        // step.
        IsOn = false;
    }
}

/// <summary>Writes down what touches it.</summary>
internal sealed class Diary(string name, Action<string> write) : Component, ITriggerListener
{
    public Action<Collider>? Begun { get; init; }

    public void OnTriggerBegin(Collider other)
    {
        // Writes before it calls Begun, so the line for the begin stands ahead of anything the
        // callback sets off, such as the end of the same contact.
        write($"{name} begins {other.Object.Name}");
        Begun?.Invoke(other);
    }

    public void OnTriggerStay(Collider other) => write($"{name} stays {other.Object.Name}");

    public void OnTriggerEnd(Collider other) => write($"{name} ends {other.Object.Name}");
}
