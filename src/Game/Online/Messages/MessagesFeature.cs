/*
 * Puts FolderCloudMessage into the host as the ICloudMessage and registers CloudMessageService
 * with the architecture.
 */
using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>Messages to single players.</summary>
public sealed class MessagesFeature : Feature
{
    public override void AddDependencies(Host host) => host.Add<ICloudMessage>(host.Create<FolderCloudMessage>());

    public override void AddServices(Architecture services) => services.Register<CloudMessageService>();
}
