/*
 * Drives the home screen in one flow, Live, which first runs the steps of the arrival and then
 * loops over UpdateFeature. The order of the steps matters, because several read a counter, a
 * queue or a field that another one changes. The loop takes features and sales from the queues and
 * pop-ups from their service, and it starts a new pass only when the last has ended. Steps run
 * under Guard, which logs their errors. When the cloud save is restored, Reload ends the flow and
 * loads the scene again.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Home;

/// <summary>
/// Runs the steps of an arrival at the home screen in order. Afterwards it announces new features and shows queued pop-ups,
/// one at a time. A step that fails does not stop the next.
/// </summary>
public sealed class MenuGameScene(
    DatasaveManager saves, ShortTermMemoryService memories, NotifyQueueService popups, HomeQueues queues, HomeFeatures features, LevelStarter levels,
    CloudSaveController cloud) : Component
{
    /// <summary>How long the home screen must stand free and the player do nothing before the poster of the subscriptions covers it.</summary>
    private const float SecondsBeforePoster = 2;

    private UIMainMenuPanel menuPanel = null!;
    /// <summary>
    /// Holds the offer until ShowPoster takes it, so it is shown at most once in an arrival.
    /// </summary>
    private INotifyQueue? poster;
    private float freeSeconds;
    private bool hasNewPack;
    private bool isClickBackLastGame;

    public override TimeKind Time => TimeKind.Real;

    public static void Build(SceneObject root)
    {
        root.Add(new HomeStage());
        root.Add(PanelManager.CreateCanvas());
        root.Add(new SceneObject("Menu") { Components = [Host.Current.Create<MenuGameScene>()] });
    }

    protected override void OnEnabled()
    {
        cloud.Restored += Reload;
        Undo(() => cloud.Restored -= Reload);
    }

    protected override void OnStarted() => Run(Live());

    /// <summary>Everything on the screen was built from the save that has just been replaced.</summary>
    private void Reload()
    {
        EndFlows();
        levels.LoadMenuScene();
    }

    private async Task Live()
    {
        // Has to come before TakeOverSales, which fills the sale queue from memory; clearing later
        // would lose those sales.
        queues.Clear();
        menuPanel = PanelManager.Create<UIMainMenuPanel>();
        ScreenWarmUp.RunOnce(Host.Current);
        await Guard(TakeOverSales);
        await Guard(ReopenPanel);
        ShowMenu();
        await Wait(0.5f);

        // Comes before CountVisit because it reads NumberBackMenu, which that step raises. On the
        // first visit the count is still 0 and no pack is unlocked; on the second it is 1.
        await Guard(UnlockStarterPack);
        await Guard(CountVisit);
        await Guard(MoveFirstLesson);
        await Guard(menuPanel.CheckButtonFeature);
        await Wait(0.2f);

        await Guard(ReportProblems);
        await Guard(CheckLastGameSave);
        // The battle is being loaded, so the flow ends here and leaves the menu blocked.
        if (isClickBackLastGame)
            return;

        await Guard(EquipmentBoxes.OpenAll);
        menuPanel.TouchMode = TouchMode.Open;
        // WelcomeHome checks the poster to decide on the recommended offer, so the poster has to
        // be fetched first.
        await Guard(PreparePoster);
        await Guard(WelcomeHome);

        // One delegate is kept for the loop, since naming the method in each pass would create a
        // new one every frame.
        Func<Task> pass = UpdateFeature;
        while (true)
        {
            // Stands outside Guard, so the loop yields a frame even when a pass returns at once or
            // fails.
            await NextFrame();
            await Guard(pass);
        }
    }

    private async Task Guard(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // A cancellation is not caught here. It passes on and ends Live, instead of letting
            // the next step start.
            Logger.LogError($"{nameof(MenuGameScene)}, {step.Method.Name}", error);
        }
    }

    private Task PreparePoster()
    {
        poster = features.OfferSubscription?.Invoke();
        return Task.CompletedTask;
    }

    private Task TakeOverSales()
    {
        if (!memories.RetrieveMemory(out FlashSaleMemory? memory))
            memories.Remember(memory = new FlashSaleMemory());

        foreach (EFlashSale sale in memory.FlashSales)
            queues.EnQueue(sale);
        // The sales now live in the queue; left in memory, they would be queued again at the next
        // arrival.
        memory.Clear();
        return Task.CompletedTask;
    }

    /// <summary>Reopens the screen from which the last battle was started.</summary>
    private async Task ReopenPanel()
    {
        if (!memories.RetrieveMemory(out MenuViewActionMemory? memory))
            return;

        // Forgotten before the action runs, so that a screen that fails to open is not tried again
        // at the next arrival.
        memories.Forget<MenuViewActionMemory>();
        IPanel panel = await memory.ActionMemory();
        bool isClosed = false;
        panel.Closed += () => isClosed = true;
        panel.Show();
        // Either sign is enough: the panel reports that it was closed, or it is gone without
        // having done so.
        await Until(() => isClosed || panel is Panel { IsGone: true });
    }

    /// <summary>The home screen takes no input until the player has been asked about an interrupted run.</summary>
    private void ShowMenu()
    {
        menuPanel.Show();
        menuPanel.TouchMode = TouchMode.Blocked;
    }

    private Task UnlockStarterPack()
    {
        hasNewPack = features.StarterPack != null && saves.User.NumberBackMenu > 0
            && !saves.Tutorial.IsOpen && !saves.ButtonFeature.IsUnlock(EFeature.StarterPack);
        if (hasNewPack)
        {
            saves.ButtonFeature.Unlock(EFeature.StarterPack);
            popups.EnQueue(features.StarterPack!());
        }

        return Task.CompletedTask;
    }

    private Task CountVisit()
    {
        // Marks the worlds below the current one as presented. With CurrentDungeon at 3 these are
        // 0, 1 and 2; world 3 is left for NotifyQueueNewDungeon.
        for (int dungeon = 0; dungeon < saves.Dungeon.CurrentDungeon; dungeon++)
            saves.Dungeon.ShowAnimDungeon(dungeon);
        saves.User.NumberBackMenu++;
        saves.User.Save();
        saves.FixData();
        return Task.CompletedTask;
    }

    private Task MoveFirstLesson()
    {
        TutorialsSave tutorials = saves.Tutorial;
        if (!tutorials.IsOpen || !memories.HasMemory<TrackingFirstTutorialMemory>())
            return Task.CompletedTask;

        // Only a lesson still at step 0 is moved on, so a player who is further along loses
        // nothing. The memory is forgotten in both cases.
        if (tutorials is { CurrentTutorial: ETutorial.Learn_OpenChestSilver, CurrentStep: 0 })
            tutorials.NextStep();
        memories.Forget<TrackingFirstTutorialMemory>();
        return Task.CompletedTask;
    }

    private async Task ReportProblems()
    {
        if (memories.Forget<LevelFailedMemory>())
            await Tell(LocalizeKey.NoticeKey._LevelFailed);
        if (memories.Forget<SaveLostMemory>())
            await Tell(saves.IsClosed ? LocalizeKey.NoticeKey._SaveClosed : LocalizeKey.NoticeKey._SaveLost);
    }

    private async Task Tell(string key)
    {
        UINoticePanel notice = PanelManager.ShowNotice(key, translate: true, ENotice.OnlyYes);
        await Until(() => notice.IsGone);
    }

    /// <summary>
    /// If the offer throws, the flag stays false and the home screen opens as usual.
    /// </summary>
    private async Task CheckLastGameSave() => isClickBackLastGame = await new LastRun(saves, levels).Offer(this, menuPanel);

    private async Task WelcomeHome()
    {
        // Has a guard of its own, so that a failed presentation does not cost the player the
        // arrivals queued below.
        await Guard(() => NotifyQueueService.FireNow(new NotifyQueueNewDungeon(this)));
        if (features.IsLessonRunning())
            return;

        foreach (Func<INotifyQueue> create in features.Arrivals)
            EnQueue(create);

        // Forget stands last because it uses up the memory, which is kept if an earlier condition
        // fails.
        if (features.RecommendedOffer != null && poster == null && !hasNewPack && memories.Forget<BackToMenuMemory>())
            EnQueue(features.RecommendedOffer);
    }

    private void EnQueue(Func<INotifyQueue> create) => Host.Current.Log.Guard(nameof(MenuGameScene), () => popups.EnQueue(create()));

    /// <summary>
    /// Handles one thing: an announcement first, since a lesson may need the feature that it opens, then a lesson, then a
    /// pop-up. A sale may also begin while another screen is open, but not during a lesson.
    /// </summary>
    private async Task UpdateFeature()
    {
        // The home screen takes no input while the player is leaving it.
        bool isFree = !levels.IsBusy && PanelManager.Instance?.Top == menuPanel && menuPanel is { IsOpen: true, TouchMode: TouchMode.Open };
        if (isFree && queues.FeatureUnlockQueue.TryDequeue(out EFeature feature))
        {
            await Announce(feature);
            return;
        }

        // A running lesson ends the pass here, so sales stay in their queue until it is over.
        if (features.Tutorial?.Invoke() == true)
            return;

        CheckFlashSale();
        freeSeconds = isFree && popups.Count == 0 ? freeSeconds + RealTime.Delta : 0;
        // The shorter of both times counts: 5 free seconds with input 1 second ago give 1, so the
        // pop-ups get their turn. A waiting pop-up sets freeSeconds to 0 and so goes before the
        // poster.
        if (isFree)
            await (Math.Min(freeSeconds, Host.Current.Input.IdleSeconds) > SecondsBeforePoster ? ShowPoster() : popups.Update());
    }

    private Task ShowPoster()
    {
        INotifyQueue? due = poster;
        poster = null;
        return due?.Notify() ?? Task.CompletedTask;
    }

    private void CheckFlashSale()
    {
        if (queues.FlashSaleQueue.TryDequeue(out EFlashSale sale))
            features.StartFlashSale?.Invoke(sale);
    }

    private async Task Announce(EFeature feature)
    {
        // The starter pack is unlocked by its own step without this panel, and a feature queued
        // twice is announced once.
        if (feature == EFeature.StarterPack || saves.ButtonFeature.IsUnlock(feature))
            return;

        UIUnlockFeaturePanel panel = PanelManager.Create<UIUnlockFeaturePanel>();
        panel.Show(feature);
        await Until(() => !panel.IsOpen);
        if (features.Introductions.TryGetValue(feature, out Func<Task>? introduce))
            await introduce();

        await Wait(0.5f);
        // Unlocked last, so a feature whose introduction fails or is cut short stays locked.
        saves.ButtonFeature.Unlock(feature);
    }
}
