/*
 * Records the state of a pooled object tree when the copy is made, so that the tree can be used
 * again. The constructor builds one ObjectState per object, each with FieldStates for the object
 * and its components. Deactivating the root leads through GiveBack to the shared shelf, and
 * Restore writes the record back. The record is taken once, so the tree must be in its initial
 * state at construction.
 */
using System.Numerics;

namespace Engine;

/// <summary>The initial state of a pooled copy.</summary>
internal sealed class CopyState
{
    private readonly Queue<CopyState> shelf;
    private readonly ObjectState[] objects;

    public CopyState(SceneObject root, Queue<CopyState> shelf)
    {
        Root = root;
        this.shelf = shelf;
        // The search starts with the root itself and goes depth first, so a parent is restored
        // before its children.
        objects = [.. root.FindAllBelow<SceneObject>(withInactive: true).Select(one => new ObjectState(one))];
    }

    public SceneObject Root { get; }
    public bool IsFree { get; set; }

    /// <summary>Incremented each time the copy is returned, which invalidates earlier references.</summary>
    public int Life { get; private set; }

    /// <summary>Called when the copy was deactivated. Does nothing if only one of its parents is inactive.</summary>
    public void GiveBack()
    {
        // IsFree keeps a copy from entering the shelf twice. A destroyed root also reads as
        // inactive, so IsAlive is needed to keep it out.
        if (IsFree || Root.IsActive || !Root.IsAlive)
            return;

        IsFree = true;
        Life++;
        shelf.Enqueue(this);
    }

    public void Restore(SceneObject home)
    {
        if (Root.Parent != home)
            Root.SetParent(home);

        foreach (ObjectState state in objects)
            state.Restore();
    }

    private sealed class ObjectState(SceneObject target)
    {
        private readonly SceneObject[] children = [.. target.Children];
        private readonly Component[] components = [.. target.Components];
        private readonly bool[] switches = [.. target.Components.Select(component => component.IsOn)];
        /// <summary>
        /// The fields of SceneObject itself are covered by traits and place; the first entry adds
        /// only what a subclass declares.
        /// </summary>
        private readonly FieldState[] fields = [new(target), .. target.Components.Select(component => new FieldState(component))];
        private readonly (string Name, string Tag, int Layer, bool IsActive) traits = (target.Name, target.Tag, target.Layer, target.IsActive);
        private readonly (Vector2 Position, float Rotation, Vector2 Scale, bool FacesLeft) place =
            (target.LocalPosition, target.LocalRotation, target.LocalScale, target.FacesLeft);

        public void Restore()
        {
            (target.Name, target.Tag, target.Layer, target.IsActive) = traits;
            (target.LocalPosition, target.LocalRotation, target.LocalScale, target.FacesLeft) = place;

            target.RemoveAllBut(components);
            for (int i = 0; i < components.Length; i++)
                components[i].IsOn = switches[i];

            if (target.Children.Count != children.Length)
                RemoveStrangers();

            foreach (FieldState state in fields)
                state.Restore();
        }

        private void RemoveStrangers()
        {
            // The array is needed because Remove changes target.Children during the loop.
            foreach (SceneObject stranger in target.Children.Except(children).ToArray())
            {
                // Detaching first takes the stranger out of this copy at once, whereas Destroy may
                // leave it attached until the end of the frame.
                stranger.Remove();
                // Other pooled copies, such as attached effects, return to their own pool.
                if (stranger.Copy != null)
                    stranger.SetActive(false);
                else
                    stranger.Destroy();
            }
        }
    }
}
