namespace Engine;

/// <summary>Loads a scene. It is shown after a call of <see cref="Activate"/>.</summary>
public sealed class SceneLoad(string name, Action<SceneObject> build, Action[] preparations)
{
    private int done;

    public string Name => name;
    public Action<SceneObject> Build => build;

    /// <summary>From 0 to 1.</summary>
    public float Progress => preparations.Length == 0 ? IsLoaded ? 1 : 0 : (float)done / preparations.Length;

    /// <summary>Whether the scene is ready to be shown.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Whether a preparation failed or the scene is unknown. It can still be activated.</summary>
    public bool HasFailed { get; internal set; }

    /// <summary>Whether the scene was shown. It stays true when the next one follows, so that a wait for it always ends.</summary>
    public bool WasShown { get; internal set; }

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
                Logger.LogError($"preparation of scene {name}", error);
            }

            done++;
        }

        IsLoaded = done == preparations.Length;
    }
}
