using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>The cloud copy of the save. To use a real document store, register it here in place of the folder.</summary>
public sealed class CloudSaveFeature : Feature
{
    public override void AddDependencies(Host host) => host.Add<IDocumentStore>(host.Create<FolderDocumentStore>());

    public override void AddServices(Architecture services) => services.Register<CloudSaveController>();
}
