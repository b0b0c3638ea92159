/*
 * Times three small engine services in one bare host and checks that they allocate nothing. Run
 * sets up what each measurement needs just before it, and Measured reports a time and a garbage
 * figure for each action. The listeners and badges stay in the host until Run ends.
 */
using Engine;
using Game.Core;

namespace Bench.Core;

/// <summary>What every feature calls a hundred times: events, red dots and texts.</summary>
internal static class CoreTimings
{
    private const int Calls = 1000;

    private static readonly EventKey<int, string> Told = new(1, nameof(Told));

    public static void Run(Report report)
    {
        using Host host = new();
        host.Add<Localization>();

        int heard = 0;
        for (int i = 0; i < 10; i++)
            Messenger.AddListener(Told, (number, _) => heard += number);

        // A single call is too short to time, so the action makes 1000. Milliseconds times 1e6 /
        // 1000 give nanoseconds per call: 0.1 ms for the batch is 100 ns.
        Measured(report, "a broadcast to 10 listeners", 100, "ns", 1e6 / Calls, () =>
        {
            for (int i = 0; i < Calls; i++)
                Messenger.Broadcast(Told, i, "");
        });

        AddBadges();
        Measured(report, "a look at 100 badges with 5 reasons each", 0.05, "ms", 1, NotifyManager.Instance.ValidateAllNotifies);

        Measured(report, "a text by its key", 100, "ns", 1e6 / Calls, () =>
        {
            for (int i = 0; i < Calls; i++)
                LocalizeText.GetLocalize(LocalizeKey.CommonKey._On);
        });
    }

    private static void Measured(Report report, string name, double aim, string unit, double factor, Action action)
    {
        Measure.Settle(action);
        report.AtMost(name, Measure.Milliseconds(action, runs: 500, warmUp: 500) * factor, aim, unit);
        report.AtMost($"garbage of {name}", Measure.Garbage(action), 0, "B");
    }

    private static void AddBadges()
    {
        for (int i = 0; i < 100; i++)
        {
            SceneObject button = Scenes.Current.Add(new SceneObject());
            for (int j = 0; j < 5; j++)
                button.Add(new Never());

            button.Add(new NotifiableMono());
        }
    }

    private sealed class Never : NotifyCondition
    {
        /// <summary>
        /// False for every frame from zero up, but only known by asking, so no badge has a reason
        /// to light up.
        /// </summary>
        public override bool Validate() => Clock.Frame < 0;
    }
}
