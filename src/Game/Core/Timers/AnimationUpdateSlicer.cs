namespace Game.Core;

/// <summary>An animation that is updated by <see cref="AnimationUpdateSlicer"/> instead of every frame.</summary>
public interface IManualAnimation
{
    bool IsAlive { get; }

    /// <summary>Advances the animation by some seconds of game time.</summary>
    void OnUpdate(float seconds);
}

/// <summary>
/// Updates animations in turns, one bucket at a time, and skips more frames the more animations there are. Each
/// update covers the time since the last one, so the speed stays the same.
/// </summary>
public sealed class AnimationUpdateSlicer : MonoSingleton<AnimationUpdateSlicer>
{
    private static readonly int[] Threshold = [6, 10, 15, 20, 25];

    private readonly List<IManualAnimation>[] slicedUpdateBehavioursBucket = [[], []];
    private readonly double[] lastUpdate = [GameTime.Now, GameTime.Now];
    private int registerIndex;
    private int current;
    private int frame;

    /// <summary>The number of frames skipped between two updates.</summary>
    public int FrameSkip { get; private set; }

    private int Count => slicedUpdateBehavioursBucket[0].Count + slicedUpdateBehavioursBucket[1].Count;

    public void RegisterSlicedUpdate(IManualAnimation handler)
    {
        if (slicedUpdateBehavioursBucket[0].Contains(handler) || slicedUpdateBehavioursBucket[1].Contains(handler))
            return;

        slicedUpdateBehavioursBucket[registerIndex++ % slicedUpdateBehavioursBucket.Length].Add(handler);
        FindFrameSkip();
    }

    public void DeregisterSlicedUpdate(IManualAnimation handler)
    {
        if (slicedUpdateBehavioursBucket[0].Remove(handler) || slicedUpdateBehavioursBucket[1].Remove(handler))
            FindFrameSkip();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (frame++ < FrameSkip)
            return;

        // Reset only on an update: otherwise an odd number of skipped frames would always hit the same bucket.
        frame = 0;
        List<IManualAnimation> bucket = slicedUpdateBehavioursBucket[current];
        float seconds = (float)(GameTime.Now - lastUpdate[current]);
        lastUpdate[current] = GameTime.Now;
        current = (current + 1) % slicedUpdateBehavioursBucket.Length;

        for (int i = bucket.Count - 1; i >= 0; i--)
        {
            if (i < bucket.Count && bucket[i].IsAlive)
                bucket[i].OnUpdate(seconds);
        }
    }

    private void FindFrameSkip()
    {
        int skip = Array.FindIndex(Threshold, limit => Count < limit);
        FrameSkip = skip >= 0 ? skip : Threshold.Length - 1;
    }
}
