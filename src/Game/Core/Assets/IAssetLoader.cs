namespace Game.Core;

/// <summary>Loads assets for one owner.</summary>
public interface IAssetLoader
{
    /// <summary>Loads synchronously.</summary>
    AssetRequest<T> Load<T>(string address) where T : class;

    /// <summary>Starts loading and returns immediately.</summary>
    AssetRequest<T> LoadAsync<T>(string address) where T : class;

    void Release(AssetRequest request);

    void ReleaseAll();
}
