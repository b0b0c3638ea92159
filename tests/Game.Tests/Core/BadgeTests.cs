using Game.Core;

namespace Game.Tests;

public sealed class BadgeTests
{
    [Theory]
    [InlineData("", "", false)]
    [InlineData("", "+", false)]
    [InlineData("+", "", true)]
    [InlineData("-+", "+", true)]
    [InlineData("+", "+-", false)]
    [InlineData("--", "", false)]
    public void Red_dot_needs_one_condition_and_all_required_ones(string reasons, string needs, bool isShown)
    {
        using Host host = new();
        SceneObject button = Scenes.Current.Add(new SceneObject());

        foreach (char reason in reasons)
            button.Add(new Reason { Holds = reason == '+' });
        foreach (char need in needs)
            button.Add(new Need { Holds = need == '+' });

        Assert.Equal(isShown, AddBadge(button).LastActive);
    }

    [Fact]
    public void Red_dots_refresh_every_30th_frame_despite_a_failing_condition()
    {
        using Host host = new(new HostOptions { FailsOnError = false });
        Reason broken = Scenes.Current.Add(new SceneObject()).Add(new Reason { Fails = true });
        Reason reason = Scenes.Current.Add(new SceneObject()).Add(new Reason());
        AddBadge(broken.Object);
        NotifiableMono badge = AddBadge(reason.Object);
        SceneObject dot = badge.Object.FindNamed("Content")!;

        reason.Holds = true;
        while (Clock.Frame < 29)
            host.Frame();
        Assert.False(dot.IsActive);
        host.Frame();
        Assert.True(dot.IsActive);

        host.Run(3);
        Assert.Single(host.Log.Lines);

        badge.Validate(() => false);
        Assert.False(dot.IsActive);

        badge.Object.Destroy();
        broken.Object.Destroy();
        Assert.Equal(0, NotifyManager.Instance.Count);
    }

    private static NotifiableMono AddBadge(SceneObject button) =>
        button.Add(new SceneObject { Components = [new NotifiableMono()], Children = [new SceneObject("Content")] }).Get<NotifiableMono>();

    private sealed class Reason : NotifyCondition
    {
        public bool Holds;
        public bool Fails;

        public override bool Validate() => Fails ? throw new InvalidOperationException() : Holds;
    }

    private sealed class Need : AndOperatorCondition
    {
        public bool Holds;

        public override bool Validate() => Holds;
    }
}
