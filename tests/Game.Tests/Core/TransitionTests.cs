using Game.Core;

namespace Game.Tests;

public sealed class TransitionTests
{
    [Fact]
    public void Transition_works_during_a_pause_and_a_new_one_replaces_it()
    {
        using Host host = new();
        using IDisposable pause = Pause.Hold();
        TransitionController transition = TransitionController.Instance;

        Task covering = transition.Trigger(Color.Black);
        host.Run(0.4);
        Assert.InRange(transition.Effect.Cover, 0.7f, 0.9f);
        host.Run(0.2);
        Assert.True(covering.IsCompletedSuccessfully);
        Assert.Equal(1, transition.Effect.Cover);
        Assert.NotNull(Screens.Current.FindTouched(default));

        Task leaving = transition.Release();
        host.Run(0.1);
        Task again = transition.Trigger();
        host.Run(0.1);
        Assert.True(leaving.IsCompletedSuccessfully);
        Assert.True(transition.Effect.IsActive);

        host.Run(0.5);
        transition.Release();
        host.Run(0.6);
        Assert.True(again.IsCompletedSuccessfully);
        Assert.False(transition.Effect.IsActive);
    }
}
