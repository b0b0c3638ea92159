namespace Game.Core;

/// <summary>Counts the frames of the last second, for developers.</summary>
public sealed class FpsCounter : Component
{
    private double begin;
    private int frames;

    public int FramesPerSecond { get; private set; }

    protected override void OnUpdate(float delta)
    {
        frames++;

        if (RealTime.Now < begin + 1)
            return;

        FramesPerSecond = frames;
        frames = 0;
        begin = RealTime.Now;
    }
}
