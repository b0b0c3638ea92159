namespace Engine;

public partial class SceneObject
{
    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children
    {
        get => children;
        init
        {
            foreach (SceneObject child in value)
                Add(child);
        }
    }

    /// <summary>The same list for loops that run in every frame, which an interface would slow down.</summary>
    private protected List<SceneObject> ChildList => children;

    /// <summary>The pooled copy that this object belongs to, if any.</summary>
    internal CopyState? CopyAbove => Copy ?? Parent?.CopyAbove;

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;

            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>Adds a child, which keeps its local transform.</summary>
    public T Add<T>(T child, int? index = null) where T : SceneObject
    {
        child.MoveTo(this, index);
        return child;
    }

    /// <summary>
    /// Re-parents it, keeping either its local or its world transform. A move between active parents raises no callbacks.
    /// </summary>
    public void SetParent(SceneObject parent, bool keepsWorldPlace = false)
    {
        // Placed first, so that behaviours enabled by the move see the right position.
        if (keepsWorldPlace)
            PlaceBelow(parent);

        MoveTo(parent, null);
    }

    public bool IsBelow(SceneObject other) => Parent != null && (Parent == other || Parent.IsBelow(other));

    /// <summary>Removes the object from the tree without destroying it.</summary>
    public void Remove()
    {
        if (Parent == null)
            return;

        DisableTree();
        Detach();
    }

    /// <summary>Returns the first component of a class or interface, or the object itself. Throws when there is none.</summary>
    public T Get<T>() where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    public T? Find<T>() where T : class
    {
        if (this is T self)
            return self;

        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is T found)
                return found;
        }

        return null;
    }

    /// <summary>The first component or object of a class on this object or below, depth first.</summary>
    public T? FindBelow<T>(bool withInactive = false) where T : class
    {
        if (Find<T>() is { } own)
            return own;

        for (int i = 0; i < children.Count; i++)
        {
            if ((withInactive || children[i].isActive) && children[i].FindBelow<T>(withInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The nearest component or object of a class on this object or above.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
        {
            if (at.Find<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Adds all components of a class or interface on this object to a list.</summary>
    public void FindAll<T>(List<T> found) where T : class
    {
        if (this is T self)
            found.Add(self);

        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is T component)
                found.Add(component);
        }
    }

    /// <summary>Finds all components and objects of a class on this object and below, depth first.</summary>
    public List<T> FindAllBelow<T>(bool withInactive = false) where T : class
    {
        List<T> found = [];
        FindAllBelow(found, withInactive);
        return found;
    }

    public void FindAllBelow<T>(List<T> found, bool withInactive = false) where T : class
    {
        FindAll(found);
        for (int i = 0; i < children.Count; i++)
        {
            if (withInactive || children[i].isActive)
                children[i].FindAllBelow(found, withInactive);
        }
    }

    /// <summary>The first object with that name below this one, depth first, including inactive ones.</summary>
    public SceneObject? FindNamed(string name)
    {
        for (int i = 0; i < children.Count; i++)
        {
            SceneObject child = children[i];
            if (child.Name == name)
                return child;
            if (child.FindNamed(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Called when a child is added, removed, activated, deactivated or reordered.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    private void MoveTo(SceneObject parent, int? index)
    {
        if (parent == this || parent.IsBelow(this))
            throw new InvalidOperationException($"{Name} cannot hang below itself.");

        // A move between active parents disables nothing.
        if (!parent.IsEnabled)
            DisableTree();
        Detach();

        Parent = parent;
        parent.children.Insert(Math.Clamp(index ?? parent.children.Count, 0, parent.children.Count), this);
        MarkTurned();
        parent.OnChildrenChanged();

        if (parent.IsCreated)
            CreateTree();
        if (IsEnabled)
            ReportNewAncestor();
        else if (parent.IsEnabled)
            EnableTree();
    }

    private void ReportNewAncestor()
    {
        if (!IsEnabled)
            return;

        for (int i = 0; i < components.Count; i++)
        {
            if (components[i].IsEnabled)
                components[i].OnAncestorChanged();
        }

        for (int i = 0; i < children.Count; i++)
            children[i].ReportNewAncestor();
    }

    private void Detach()
    {
        SceneObject? old = Parent;
        Parent = null;
        if (old == null)
            return;

        old.children.Remove(this);
        MarkTurned();
        old.OnChildrenChanged();
    }
}
