using Game.Core;

namespace Game.Online;

/// <summary>The names and badges of the two providers that are offered.</summary>
internal static class ProviderLooks
{
    extension(ESignInProvider provider)
    {
        public string TitleKey => provider == ESignInProvider.DemoA ? LocalizeKey.AccountKey._ProviderA : LocalizeKey.AccountKey._ProviderB;

        public string Badge => provider == ESignInProvider.DemoA ? "online/provider.a" : "online/provider.b";
    }
}
