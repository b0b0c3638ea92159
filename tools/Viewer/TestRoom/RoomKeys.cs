using Engine;

namespace Viewer;

/// <summary>Holds the time, slows it down and opens the room anew in the next world.</summary>
internal sealed class RoomKeys : Component
{
    private IDisposable? hold;

    protected override void OnUpdate(float delta)
    {
        if (Input.WasPressed(Key.P))
            TogglePause();

        if (Input.WasPressed(Key.T))
            GameTime.TIME_SCALE = GameTime.TIME_SCALE < 1 ? 1 : 0.25f;

        if (Input.WasPressed(Key.N))
            Scenes.Open(TestRoom.NAME);
    }

    private void TogglePause()
    {
        if (hold == null)
        {
            hold = Pause.Hold();
            return;
        }

        hold.Dispose();
        hold = null;
    }
}
