using System.Diagnostics;
using Engine;
using Game.App;
using Game.Core;
using Game.Online;
using Game.UI;
using Viewer;

namespace Bench.Money;

/// <summary>The real game without a window and without a seed, so that its files are written beside the frames as for a player.</summary>
internal static class MoneyGame
{
    public static Host Start(string? folder, string? cloud = null)
    {
        Host host = Startup.Start(new HostOptions { Seed = null, Folder = folder, SharedFolder = cloud });
        Scenes.Current.Add(PanelManager.CreateCanvas());
        SampleProducts.Register(host);
        return host;
    }

    public static void StartServices(Host host)
    {
        host.Get<Architecture>().StartServices();
        host.Frame();
    }

    public static Account Link(Host host)
    {
        Authentication accounts = host.Get<Authentication>();
        Task guest = accounts.SignInAsGuest();
        PlayUntil(host, () => guest.IsCompleted);
        if (!accounts.IsLoginWithProvider)
        {
            Task link = accounts.SignInWithProvider(ESignInProvider.DemoA, new ProviderAccount("ADA", "Ada"));
            PlayUntil(host, () => link.IsCompleted);
        }

        return accounts.User is { IsAnonymous: false } user ? user : throw new InvalidOperationException("The account was not linked.");
    }

    /// <summary>Plays at about the pace of real time.</summary>
    public static void PlayUntil(Host host, Func<bool> condition)
    {
        while (!condition())
        {
            host.Frame(0.004);
            Thread.Sleep(1);
        }
    }

    /// <summary>Presses a button of the foremost panel, if it has one of that name.</summary>
    public static void TryPress(string name)
    {
        if (PanelManager.Instance!.Top is { IsOpen: true } top)
            top.FindAllBelow<Button>().FirstOrDefault(button => button.Name == name)?.Click();
    }

    public static Process StartChild(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(MoneyGame).Assembly.Location, .. arguments]) { RedirectStandardOutput = true })!;
}
