/*
 * Reports one hit to the enabled listeners on the body's object, handing an exception to the
 * component that threw it.
 */
using System.Numerics;

namespace Engine;

/// <summary>A collision of a body with a solid collider.</summary>
internal readonly record struct Impact(Body Body, Collider Other, Vector2 Normal, float Speed)
{
    public void Notify()
    {
        IReadOnlyList<Component> components = Body.Object.Components;

        // Read again before each component, so a callback that disables the body ends the loop.
        for (int i = 0; i < components.Count && Body.IsEnabled; i++)
        {
            if (components[i] is not IImpactListener listener || !components[i].IsEnabled)
                continue;

            try
            {
                listener.OnImpact(Other, Normal, Speed);
            }
            catch (Exception error)
            {
                components[i].Fail(error);
            }
        }
    }
}
