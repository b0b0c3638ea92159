/*
 * Registers the engine's test room with the host and then opens it by name, leaving the given root
 * empty.
 */
using Engine;

namespace Viewer;

/// <summary>The engine's test room.</summary>
internal sealed class RoomPage : Page
{
    public override string Address => "Room";
    public override string Shows => "a room to run, jump and shoot in";

    public override void Build(SceneObject root, string address)
    {
        TestRoom.Register(Host.Current);
        Scenes.Open(TestRoom.NAME);
    }
}
