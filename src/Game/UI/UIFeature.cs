using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// Registers the panel manager, shared widgets, and the registries through which features extend the home screen.
/// </summary>
public sealed class UIFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        PanelManager.Register(host);
        host.Add<HomeButtons>();
        host.Add<HomeFeatures>();
        host.Add<HomeQueues>();
    }

    public override void AddTemplates(Templates templates) => UIHelper.Register(templates);

    public override void AddServices(Architecture services) => services.Register<SaveFailureNotice>();
}
