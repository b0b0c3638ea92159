namespace Engine;

/// <summary>
/// A node of the scene tree, with components and children. It is itself a behaviour, so widgets and panels are subclasses. A tree
/// outside the scene is not updated.
/// </summary>
public partial class SceneObject : Behaviour
{
    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private TimeKind? ownTime;
    private bool isActive = true;
    private bool isDestroyed;

    public SceneObject()
    {
        Name = GetType().Name;
    }

    public SceneObject(string name)
    {
        Name = name;
    }

    /// <summary>A name for logs and look-ups. Tables use <see cref="TemplateId"/>.</summary>
    public string Name { get; set; }

    /// <summary>The last part of the template's address, which is the key in tables: "Boar" for "Enemy/Boar".</summary>
    public string TemplateId { get; set; } = "";

    public string Tag { get; set; } = "";

    /// <summary>The physics layer from 0 to 31. The game defines the layers' meaning.</summary>
    public int Layer
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u, nameof(Layer));
            field = value;
            Moved?.Invoke();
        }
    }

    /// <summary>The clock of this object and, unless they override it, of its descendants.</summary>
    public override TimeKind Time => ownTime ?? Parent?.Time ?? TimeKind.Clock;

    /// <summary>Sets the clock of this object and its descendants.</summary>
    public TimeKind LivesOn
    {
        init => ownTime = value;
    }

    public override bool IsAlive => !isDestroyed;

    /// <summary>Its own active flag. <see cref="IsActiveInScene"/> also takes the ancestors into account.</summary>
    public bool IsActive
    {
        get => isActive && !isDestroyed;
        set => SetActive(value);
    }

    public bool IsActiveInScene => IsEnabled;

    public IReadOnlyList<Component> Components
    {
        get => components;
        init
        {
            foreach (Component component in value)
                Add(component);
        }
    }

    /// <summary>The pool's data of a pooled copy.</summary>
    internal CopyState? Copy { get; set; }

    internal override SceneObject Holder => this;

    /// <summary>Adds a component. On an object in the scene, it is created and enabled before the method returns.</summary>
    /// <returns>The added component, or the existing one where only one of its class is allowed.</returns>
    public T Add<T>(T component) where T : Component
    {
        if (component.IsOnlyOne && FindTwin(component) is T first)
        {
            Logger.LogWarning($"{Name} has a {component.GetType().Name} already; the second one is left out.");
            return first;
        }

        component.Attach(this);
        components.Add(component);

        if (IsCreated)
            component.Create();
        if (IsEnabled && component.IsOn)
            component.Enable();

        return component;
    }

    /// <summary>Activates or deactivates the object and its descendants. The callbacks run inside this call.</summary>
    public void SetActive(bool isActive)
    {
        if (this.isActive == isActive || isDestroyed)
            return;

        this.isActive = isActive;
        if (!isActive)
        {
            DisableTree();
            Copy?.GiveBack();
        }
        else if (Parent is { IsEnabled: true })
            EnableTree();

        Parent?.OnChildrenChanged();
    }

    /// <summary>Deactivates the object at once and removes it at the end of the frame.</summary>
    public void Destroy()
    {
        if (isDestroyed)
            return;

        DisableTree();
        MarkDestroyed();
        Parent?.OnChildrenChanged();
        if (IsCreated)
            Host.Current.Scenes.RemoveLater(this);
        else
            FinishDestroyTree();
    }

    internal void CreateTree()
    {
        Create();
        for (int i = 0; i < components.Count; i++)
            components[i].Create();

        ForEachChild(static child => child.CreateTree());
    }

    internal void EnableTree()
    {
        if (!isActive || isDestroyed || IsEnabled)
            return;

        HoldPose();
        Enable();
        for (int i = 0; i < components.Count && IsEnabled; i++)
        {
            if (components[i].IsOn)
                components[i].Enable();
        }

        ForEachChild(static child =>
        {
            if (child.Parent is { IsEnabled: true })
                child.EnableTree();
        });
    }

    /// <summary>Removes all components that the template did not add. Used by the pool.</summary>
    internal void RemoveAllBut(Component[] kept)
    {
        if (components.Count == kept.Length)
            return;

        foreach (Component component in components.Except(kept).ToArray())
        {
            component.Disable();
            component.FinishDestroy();
            components.Remove(component);
        }
    }

    internal void FinishDestroyTree()
    {
        SceneObject? old = Parent;
        Parent = null;
        old?.children.Remove(this);
        if (old is { IsAlive: true })
            old.OnChildrenChanged();

        FinishDestroyBelow();
    }

    private Component? FindTwin(Component component) => components.Find(one => one.GetType() == component.GetType());

    private void DisableTree()
    {
        if (!IsEnabled)
            return;

        Disable();
        for (int i = 0; i < components.Count; i++)
            components[i].Disable();

        ForEachChild(static child => child.DisableTree());
    }

    /// <summary>Calls an action for every child, even if a child changes its parent meanwhile.</summary>
    private void ForEachChild(Action<SceneObject> call)
    {
        for (int i = 0; i < children.Count;)
        {
            SceneObject child = children[i];
            call(child);
            if (i < children.Count && children[i] == child)
                i++;
        }
    }

    private void MarkDestroyed()
    {
        isDestroyed = true;
        foreach (SceneObject child in children)
            child.MarkDestroyed();
    }

    private void FinishDestroyBelow()
    {
        // A destroy callback may still attach objects here; they are destroyed with the rest.
        isDestroyed = true;
        FinishDestroy();
        for (int i = 0; i < components.Count; i++)
            components[i].FinishDestroy();
        for (int i = 0; i < children.Count; i++)
            children[i].FinishDestroyBelow();
    }
}
