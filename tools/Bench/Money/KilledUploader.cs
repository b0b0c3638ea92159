/*
 * Tests whether a cloud copy survives the death of its writer. Survive runs in the bench and
 * starts two child processes, each of which signs in to the same account and uploads in Play
 * without end. It kills one at a random moment, reads the shared copy through a host of its own,
 * and starts the victim again. The child's first printed line, the user's id, tells the parent
 * where to read and that one upload is over.
 */
using System.Diagnostics;
using Engine;
using Game.App;
using Game.Data;
using Game.Online;

namespace Bench.Money;

/// <summary>Two games of one account that upload into one folder until they are killed. Gems and name tell which game wrote a copy.</summary>
internal static class KilledUploader
{
    public const string Mark = "--uploader";

    /// <summary>The child process. It prints the user's id after its first upload, and always keeps its own save.</summary>
    public static void Play(string folder, string cloud, int number)
    {
        using Host host = MoneyGame.Start(folder, cloud);
        MoneyGame.StartServices(host);
        Account user = MoneyGame.Link(host);
        DatasaveManager saves = DataManager.Save;
        saves.Resources.SetResource(EResource.Gem, number);
        saves.User.PlayerName = $"{number}";

        for (bool isFirst = true; ; isFirst = false)
        {
            // Gold and experience change with each round, so metadata of one upload does not match
            // the data of another, even from the same game.
            Rewards.Grant(LootParams.Of(EResource.Gold, 1));
            saves.User.AddExp(1);
            Task upload = host.Get<CloudSaveController>().ValidateAndSave();
            MoneyGame.PlayUntil(host, () =>
            {
                MoneyGame.TryPress("ButtonKeepLocal");
                return upload.IsCompleted;
            });
            if (isFirst)
                Console.WriteLine(user.Id);
        }
    }

    /// <summary>Returns after how many kills the copy was one whole save with its own metadata, and how many games wrote such a copy.</summary>
    public static (int Whole, int Writers) Survive(ScratchFolder folder, int kills)
    {
        using Host reader = Startup.Start(new HostOptions { SharedFolder = folder["cloud"] });
        Random moment = new(1);
        HashSet<long> writers = [];
        string userId = "";
        int whole = 0;

        Process[] games = [Start(0), Start(1)];
        try
        {
            for (int kill = 0; kill < kills; kill++)
            {
                int victim = moment.Next(2);
                Thread.Sleep(moment.Next(200));
                Stop(games[victim]);
                // The other game runs on and may be uploading during this read.
                if (ReadWholeCopy(reader, userId) is { } summary)
                {
                    whole++;
                    writers.Add(summary.Gem);
                }

                games[victim] = Start(victim);
            }
        }
        finally
        {
            Array.ForEach(games, Stop);
        }

        return (whole, writers.Count);

        Process Start(int game)
        {
            Process process = MoneyGame.StartChild(Mark, folder[$"uploader{game}"], folder["cloud"], $"{game + 1}");
            // Blocks until the child's first upload has ended, so each victim has uploaded at
            // least once.
            userId = process.StandardOutput.ReadLine() ?? "";
            return process;
        }
    }

    private static void Stop(Process game)
    {
        game.Kill();
        // Only a dead process has stopped writing, and its folder is used again by the next start.
        game.WaitForExit();
    }

    private static SavePackage? ReadWholeCopy(Host reader, string userId)
    {
        IReadOnlyList<IReadOnlyDictionary<string, string>> both = reader.Get<IDocumentStore>().GetData(new DocumentCollection("UserData", userId, "Data"), "Metadata", "Data").Result;
        DatasaveManager saves = DataManager.Save;
        // Restore must come before the comparison, which reads the restored save. Game 2 writes 2
        // gems and the name "2"; its data beside the metadata of game 1 gives 1 against 2 and
        // fails.
        bool isWhole = SavePackage.FromMetadata(both[0]) is { } summary
            && UserDataCloud.Parse(both[1]["data"]) is { } sections && sections.Count == saves.Datasaves.Count && saves.Restore(sections)
            && (summary.Coin, summary.Gem, summary.Xp, $"{summary.Gem}")
                == ((long)saves.Resources.GetResource(EResource.Gold), (long)saves.Resources.GetResource(EResource.Gem), saves.User.Experience, saves.User.PlayerName);
        return isWhole ? SavePackage.FromMetadata(both[0]) : null;
    }
}
