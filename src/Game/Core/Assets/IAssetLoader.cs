namespace Game.Core;

/// <summary>Loads assets for one owner.</summary>
public interface IAssetLoader
{
    /// <summary>Loads at once.</summary>
    AssetRequest<T> Load<T>(string address) where T : class;

    /// <summary>Begins to load and returns before it is done.</summary>
    AssetRequest<T> LoadAsync<T>(string address) where T : class;

    void Release(AssetRequest request);

    void ReleaseAll();
}
