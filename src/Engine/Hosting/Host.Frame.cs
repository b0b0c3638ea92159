namespace Engine;

public sealed partial class Host
{
    private readonly List<(string Name, Action<float> Work)>[] phases = [[], [], [], []];

    /// <summary>Registers a callback for a phase of every frame. Callbacks run in the order of registration.</summary>
    public void Add(FramePhase phase, string name, Action<float> work) => phases[(int)phase].Add((name, work));

    /// <summary>Runs a frame without a window: exactly one fixed step on every clock.</summary>
    public void Frame() => Frame(TimeKeeper.Step);

    /// <summary>Runs headless frames for the given time.</summary>
    public void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds / TimeKeeper.Step); frames > 0; frames--)
            Frame();
    }

    /// <summary>Runs headless frames until the condition holds; returns false on timeout.</summary>
    public bool RunUntil(Func<bool> condition, double atMost = 60)
    {
        for (int frames = (int)Math.Round(atMost / TimeKeeper.Step); frames > 0; frames--)
        {
            if (condition())
                return true;
            Frame();
        }

        return condition();
    }

    /// <summary>Runs a frame with a measured duration in seconds.</summary>
    public void Frame(double seconds)
    {
        if (current != this)
            Enter();

        Time.BeginFrame(seconds);
        Input.BeginFrame();
        context.Drain(Log);
        Work(FramePhase.Tick, Time.Delta(TimeKind.Real));

        while (Time.BeginStep())
        {
            Input.BeginStep();
            Behaviours.Run<FixedUpdateStep>();
            Flows.RunSteps();
            Work(FramePhase.Move, TimeKeeper.Step);
            Time.EndStep();
        }

        if (Time.IsStopped)
            Input.SkipSteps();

        Behaviours.Run<UpdateStep>();
        Work(FramePhase.Tween, Time.Delta(TimeKind.Real));
        Flows.RunFrame();
        Behaviours.Run<AnimateStep>();
        Behaviours.Run<LateUpdateStep>();

        Scenes.EndFrame();
        Work(FramePhase.End, Time.Delta(TimeKind.Real));
        Log.EndFrame();
    }

    private void Work(FramePhase phase, float delta)
    {
        List<(string Name, Action<float> Work)> works = phases[(int)phase];
        for (int i = 0; i < works.Count; i++)
        {
            try
            {
                works[i].Work(delta);
            }
            catch (Exception error)
            {
                Log.Error(works[i].Name, error);
            }
        }
    }
}
