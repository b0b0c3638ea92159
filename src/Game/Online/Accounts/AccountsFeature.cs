using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>Guests, linked accounts and the crash reporter. To use real providers, register them here in place of the stand-ins.</summary>
public sealed class AccountsFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        host.Add<IAccountService>(host.Create<LocalAccounts>());
        host.Add<ISignInHandler>(host.Create<DemoSignIn>());
    }

    public override void AddServices(Architecture services)
    {
        services.Register<CrashReporter>();
        services.Register<Authentication>();
        services.Register<AccountLinker>();
    }
}
