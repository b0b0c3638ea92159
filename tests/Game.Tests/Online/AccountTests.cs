using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Tests.Online;

public sealed class AccountTests
{
    [Theory]
    [InlineData(EService.SignIn, EServiceBehaviour.On, "ButtonIdentityNew", true)]
    [InlineData(EService.SignIn, EServiceBehaviour.Slow, "ButtonIdentityNew", true)]
    [InlineData(EService.SignIn, EServiceBehaviour.On, "ButtonIdentityCancel", false)]
    [InlineData(EService.SignIn, EServiceBehaviour.Nonsense, "ButtonIdentityNew", false)]
    [InlineData(EService.SignIn, EServiceBehaviour.Failing, null, false)]
    [InlineData(EService.SignIn, EServiceBehaviour.Off, null, false)]
    [InlineData(EService.Accounts, EServiceBehaviour.Off, "ButtonIdentityNew", false)]
    public void Linking_ends_with_a_message_and_one_callback(EService service, EServiceBehaviour behaviour, string? button, bool isLinked)
    {
        using Device device = new();
        List<bool> callbacks = [];
        device.Failures[service] = behaviour;
        AccountPanel panel = PanelManager.Create<AccountPanel>();
        panel.SetUp(() => callbacks.Add(true), () => callbacks.Add(false));
        device.Press("ButtonProviderDemoB");
        if (button != null)
        {
            device.Host.Run(40);
            Scenes.Find<UITextInput>()!.Value = "<b>../Ada Lovelace of London";
            device.Press(button);
        }

        Assert.True(device.Host.RunUntil(() => Device.Shows(isLinked ? "Account/Linked" : "Account/Failed")));
        PanelManager.Instance!.Top!.Close();

        Assert.Equal([isLinked], callbacks);
        Assert.Equal((!isLinked, isLinked, true), (panel.IsOpen, DataManager.Save.User.PlayerName == "b../Ada Lovelace of", device.IsIdle));
    }

    [Fact]
    public void A_crash_is_logged_with_version_and_user_and_the_saves_are_flushed()
    {
        using Device device = new(new HostOptions { FailsOnError = false });
        Account user = device.Host.WaitFor(device.Host.Get<Authentication>().SignInAsGuest())!;
        Rewards.Grant(LootParams.Of(EResource.Gem, 4711));

        device.Host.Get<CrashReporter>().ReportFatal(Assert.Throws<FormatException>(static () => int.Parse("boom")));

        string report = device.Host.Log.Lines.Last().Text;
        Assert.All([$"version {BuildNumber.BundleVersion}", user.Id, nameof(AccountTests)], part => Assert.Contains(part, report));
        Assert.Contains("4711", System.Text.Encoding.UTF8.GetString(device.Host.Storage.Read("Save/Resources")!));
    }
}
