using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The lessons on the home screen, in order.</summary>
public enum ETutorial
{
    Learn_OpenChestSilver = 0,
    Learn_Equip = 1,
    Learn_Upgrade = 2,
}

/// <summary>The player's progress in the lessons on the home screen.</summary>
public sealed class TutorialsSave() : BaseDatasave("Tutorial")
{
    /// <summary>The step after the last one of the last lesson.</summary>
    private const int EndStep = 2;

    /// <summary>Whether there are lessons left; ask for <see cref="IsOpen"/>.</summary>
    public bool CanShowTutorial { get; set; } = true;

    public DateTime DayCreateTutorial { get; set; } = UtcClock.Now;
    public ETutorial CurrentTutorial { get; set; }
    public int CurrentStep { get; set; }
    public List<ETutorial> Completed { get; set; } = [];

    /// <summary>Kept for files of other versions.</summary>
    public int currentIdStep { get; set; } = 1000;

    /// <summary>Whether there are lessons left that this version has. One that only a later version has reads as the first, which is done by then.</summary>
    [JsonIgnore]
    public bool IsOpen => CanShowTutorial && !IsDoneTutorial(CurrentTutorial);

    public void Complete(ETutorial tutorial)
    {
        Completed.Add(tutorial);
        Save();
    }

    public bool IsDoneTutorial(ETutorial tutorial) => Completed.Contains(tutorial);

    public bool IsAt(ETutorial tutorial, int step) => IsOpen && CurrentTutorial == tutorial && CurrentStep == step;

    public int GetStep() => CurrentStep;

    public void NextStep()
    {
        CurrentStep++;
        Save();
    }

    public void NextTutorial()
    {
        Completed.Add(CurrentTutorial);
        if (CurrentTutorial == ETutorial.Learn_Upgrade)
            CompleteTutorial();
        else
            (CurrentTutorial, CurrentStep) = (CurrentTutorial + 1, 0);
        Save();
    }

    /// <summary>Ends all lessons.</summary>
    public void CompleteTutorial()
    {
        (CanShowTutorial, CurrentStep) = (false, EndStep);
        Save();
    }

    /// <summary>
    /// Saves from before the tutorial skip it. An unfinished lesson restarts at its last safe step, never before a
    /// gift.
    /// </summary>
    public override void Fix()
    {
        if (!IsOpen)
            return;

        if (DataManager.Save.General.DateFirstTime.Date < DayCreateTutorial.Date)
        {
            CanShowTutorial = false;
            foreach (ETutorial tutorial in Enum.GetValues<ETutorial>())
                Complete(tutorial);
            return;
        }

        switch (CurrentTutorial, CurrentStep)
        {
            case (ETutorial.Learn_Equip, 2):
                CurrentStep = 1;
                break;
            case (ETutorial.Learn_Upgrade, 1):
                CurrentStep = 0;
                break;
            case (ETutorial.Learn_Upgrade, EndStep):
                CanShowTutorial = false;
                break;
        }
    }
}
