using Game.Core;

namespace Game.Tests;

public sealed class AssetTests
{
    [Fact]
    public void An_asset_is_loaded_once_until_the_scene_changes()
    {
        using Host host = HostWithBooks(out List<string> loads);
        ResourcesLoader loader = ResourcesLoader.Instance;

        Assert.Same(loader.Load<Book>("Atlas"), loader.Load<Book>("Atlas"));
        Assert.Null(loader.Load<Book>("Nowhere"));
        Assert.Null(loader.Load<Book>("Nowhere"));
        Assert.Equal(["Atlas", "Nowhere"], loads);
        Assert.Single(host.Log.Lines, line => line.Text.Contains("Nowhere"));

        ChangeScene(host);
        Assert.Empty(host.Get<AssetCatalogue>().Loaded);
        Assert.NotNull(loader.Load<Book>("Atlas"));
        Assert.Equal(3, loads.Count);
        Assert.Equal("1", loader.LoadResource<string>("Version_Android"));
    }

    [Fact]
    public void Simultaneous_loads_are_released_together()
    {
        using Host host = HostWithBooks(out _);
        Task<Book?>[] loads = [ResourcesLoader.Instance.LoadAsync<Book>("Atlas"), ResourcesLoader.Instance.LoadAsync<Book>("Atlas")];
        host.Frame();
        host.Frame();
        Assert.All(loads, static load => Assert.NotNull(load.Result));

        ResourcesLoader.Instance.UnloadAsset<Book>("Atlas");
        Assert.Empty(host.Get<AssetCatalogue>().Loaded);
    }

    [Fact]
    public void Load_is_cancelled_by_a_scene_change()
    {
        using Host host = HostWithBooks(out List<string> loads);
        Task<Book?> late = ResourcesLoader.Instance.LoadAsync<Book>("Atlas");
        ResourcesLoader.Instance.UnloadAll();
        host.Frame();
        host.Frame();

        Assert.True(late.IsCompletedSuccessfully);
        Assert.Empty(host.Get<AssetCatalogue>().Loaded);
        Assert.NotNull(ResourcesLoader.Instance.Load<Book>("Atlas"));
    }

    [Fact]
    public void Loader_releases_only_its_own_assets_and_only_once()
    {
        using Host host = HostWithBooks(out _);
        var catalogue = host.Get<AssetCatalogue>();
        AddressableAssetLoader one = new(catalogue);
        AddressableAssetLoader other = new(catalogue);
        AssetRequest<Book> request = one.Load<Book>("Atlas");
        other.Load<Book>("Atlas");
        AssetRequest<Book> later = one.LoadAsync<Book>("Diary");

        Assert.Equal((0, 1, false), (request.RequestId, later.RequestId, later.IsDone));
        Assert.Throws<InvalidOperationException>(() => other.Release(request));
        one.Release(request);
        Assert.Throws<InvalidOperationException>(() => one.Release(request));
        Assert.Equal(1, catalogue.Loaded["Atlas"]);

        host.Frame();
        Assert.Equal("Diary", later.Result!.Title);
    }

    private static Host HostWithBooks(out List<string> loads)
    {
        Host host = new();
        List<string> asked = loads = [];
        host.Add<AssetCatalogue>().Add<Book>(address =>
        {
            asked.Add(address);
            return address == "Nowhere" ? null : new Book(address);
        });
        Scenes.Add("Next", _ => { });
        return host;
    }

    private static void ChangeScene(Host host)
    {
        Scenes.Open("Next");
        host.Frame();
        host.Frame();
    }

    private sealed record Book(string Title);
}
