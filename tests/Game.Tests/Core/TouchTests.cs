using Game.Core;

namespace Game.Tests;

public sealed class TouchTests
{
    [Theory]
    [InlineData(0.1, "down up click")]
    [InlineData(0.3, "down up")]
    public void Short_press_on_a_world_object_is_a_click(double seconds, string expected)
    {
        using Host host = new();
        List<string> heard = [];
        ObjectClickListener listener = new();
        listener.OnMouseDown += () => heard.Add("down");
        listener.OnMouseUp += () => heard.Add("up");
        listener.OnClick += () => heard.Add("click");
        Scenes.Current.Add(new SceneObject { Components = [new BoxCollider(), listener] });
        System.Numerics.Vector2 pixel = Screens.Current.ToWindow(default);
        host.Frame();

        host.Input.Report(new InputEvent(InputKind.PointerDown, 0, pixel));
        host.Run(seconds);
        host.Input.Report(new InputEvent(InputKind.PointerUp, 0, pixel));
        host.Frame();

        Assert.Equal(expected, string.Join(' ', heard));
    }
}
