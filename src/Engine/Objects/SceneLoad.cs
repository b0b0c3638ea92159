namespace Engine;

/// <summary>The loading of one scene. The scene is shown only after <see cref="Activate"/>.</summary>
public sealed class SceneLoad(string name, Action<SceneObject> build, Action[] preparations)
{
    private int done;

    public string Name => name;
    public Action<SceneObject> Build => build;

    /// <summary>From 0 to 1.</summary>
    public float Progress => preparations.Length == 0 ? IsLoaded ? 1 : 0 : (float)done / preparations.Length;

    /// <summary>Ready to be shown.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>A preparation failed, or the scene is unknown. It can still be activated.</summary>
    public bool HasFailed { get; internal set; }

    /// <summary>Its scene is the one that is played.</summary>
    public bool IsActive { get; internal set; }

    internal bool WantsActivation { get; private set; }

    /// <summary>Shows the scene between two frames, as soon as it is loaded.</summary>
    public void Activate() => WantsActivation = true;

    internal void Prepare()
    {
        if (done < preparations.Length)
        {
            try
            {
                preparations[done]();
            }
            catch (Exception error)
            {
                HasFailed = true;
                Logger.Error($"preparation of scene {name}", error);
            }

            done++;
        }

        IsLoaded = done == preparations.Length;
    }
}
