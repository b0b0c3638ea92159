using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Play;

namespace Bench.Sound;

/// <summary>What a player hears: how loud music, guns and hits are in a fight, at a boss, at home and at a chest, and whether each death is heard.</summary>
internal sealed class MixGroup : BenchGroup
{
    private const int FightStage = 4;
    private const int BossStage = 9;
    private const float SecondsToHear = 0.1f;

    public override string Name => "mix";

    public override void Run(Report report)
    {
        double fight = Measure(report, "a fight", FightStage, musicBelow: 6);
        Measure(report, "a boss", BossStage, musicBelow: 4);

        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        MixRecorder recorder = new(game.Host);
        game.GoHome();
        game.Host.Run(2);
        recorder.Clear();
        game.Host.Run(20);
        report.AtMost("home, all", recorder.Loudness(), fight, "LUFS");

        recorder.Clear();
        ChestService chests = game.Host.Get<ChestService>();
        Rewards.Grant([LootParams.Of(EResource.Gem, 10_000)]);
        ChestPresentation.Show(chests.OpenWithGems(chests.Find(EChest.Golden)!)!);
        game.Host.Run(9);
        report.AtMost("a chest, all", recorder.Loudness(), fight, "LUFS");
    }

    private static double Measure(Report report, string what, int stage, double musicBelow)
    {
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        game.StartRunAt(stage);
        MixRecorder recorder = new(game.Host);
        List<double> deaths = [], voices = [];
        recorder.Started += sound =>
        {
            if (sound.Contains("/Die", StringComparison.Ordinal))
                voices.Add(GameTime.Now);
        };
        Messenger.AddListener(EventKey.KilledBy, (_, _) => deaths.Add(GameTime.Now));
        ((Character)HeadlessGame.Battle!.GetMainActor()!).Locks.Damage.Hold();

        game.Play(new Bot(BotProfile.Usual, seed: 1), lastStage: stage + 1);

        double gun = recorder.Loudness("gun"), hit = recorder.Loudness("hit"), wall = recorder.Loudness("wall");
        double fight = Sum(gun, hit, recorder.Loudness("rest")), whole = recorder.Loudness();
        report.AtMost($"{what}: gun and hits apart", Math.Abs(gun - hit), 3, "dB");
        report.AtLeast($"{what}: walls below hits", hit - wall, 6, "dB");
        report.AtLeast($"{what}: music below the fight", fight - recorder.Loudness("music"), musicBelow, "dB");
        report.AtLeast($"{what}: all", whole, -23, "LUFS");
        report.AtMost($"{what}: all", whole, -17, "LUFS");
        int heard = deaths.Count(death => voices.Exists(voice => Math.Abs(voice - death) < SecondsToHear));
        report.AtLeast($"{what}: deaths that are heard", deaths.Count == 0 ? 0 : 100.0 * heard / deaths.Count, 100, "%");
        return whole;
    }

    /// <summary>The loudness of several sounds together.</summary>
    private static double Sum(params double[] parts) => 10 * Math.Log10(parts.Sum(static part => Math.Pow(10, part / 10)));
}
