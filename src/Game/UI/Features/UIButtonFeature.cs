using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Notified by an unlock condition that may have come true.</summary>
public interface IFeatureButton
{
    /// <summary>Has the feature announced if the player has just reached it.</summary>
    void Init();
}

/// <summary>
/// The button of a feature on the home screen. Its look follows the feature's state, which depends on the
/// <see cref="IUnlockable"/> and the <see cref="IHasActivate"/> among its components.
/// </summary>
public sealed class UIButtonFeature : Widget, IFeatureButton
{
    private readonly ButtonFeatureSave flags = DataManager.Save.ButtonFeature;
    private readonly AbGameFeatureUnlock switches = Host.Current.Get<AbGameFeatureUnlock>();
    private readonly UIPictureButton button;
    private readonly Label goal = new() { Name = "LockText", Style = TextStyle.Title with { Size = 32 }, Width = 128, Height = 44 };
    private IUnlockable? unlockCondition;
    private IHasActivate? hasActivated;
    private bool isPresented;

    /// <param name="feature">Its name is also that of its picture and text.</param>
    /// <param name="button">The visible button. This class sets all of its properties.</param>
    public UIButtonFeature(EFeature feature, UIPictureButton button)
    {
        Feature = feature;
        Name = $"Button{feature}";
        this.button = button;
        button.Name = Name;
        string picture = $"features/{feature}";
        button.Picture = () => picture;
        button.Title = $"Common/Title_{feature}";
        button.Clicked = Press;
        Add(button);
        Add(goal);
        IsShown = () => State is not (FeatureState.Off or FeatureState.Inactive) && (State != FeatureState.Locked || IsShowOverride);
    }

    public EFeature Feature { get; }

    /// <summary>Whether a locked feature has a grey button; otherwise it has none.</summary>
    public bool IsShowOverride { get; init; } = true;

    /// <summary>Opens the feature's screen from the home screen.</summary>
    public required Func<Panel, Task> Open { get; init; }

    /// <summary>The condition of the red dot.</summary>
    public NotifyCondition? News
    {
        init
        {
            if (value == null)
                return;

            Add(value);
            button.Add(new UIBadge());
        }
    }

    /// <summary>What the player has to reach, as a sentence; empty without a condition.</summary>
    public string Hint => unlockCondition?.Hint ?? "";

    public FeatureState State
    {
        get
        {
            if (!switches.Has(Feature))
                return FeatureState.Off;

            bool isUnlocked = flags.IsUnlock(Feature);
            if (isUnlocked && hasActivated?.HasActive() == false)
                return FeatureState.Inactive;
            if (unlockCondition == null)
                return FeatureState.Free;
            if (!unlockCondition.Validate())
                return FeatureState.Locked;
            return isUnlocked ? FeatureState.Unlocked : FeatureState.Reachable;
        }
    }

    public void Init()
    {
        if (State == FeatureState.Reachable)
            Host.Current.Get<HomeQueues>().EnQueue(Feature);
    }

    /// <summary>Called when the announcement has reached the button, which looks unlocked from then on.</summary>
    public void Show() => isPresented = true;

    protected override void OnCreated()
    {
        unlockCondition = Find<IUnlockable>();
        hasActivated = Find<IHasActivate>();
        goal.Text = () => State == FeatureState.Locked ? unlockCondition!.Goal : "";
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        bool isOpen = State is FeatureState.Free or FeatureState.Unlocked || isPresented;
        IsGrey = !isOpen && IsShowOverride;
        button.Alpha = isOpen || IsShowOverride ? 1 : 0;
    }

    /// <summary>Opens the feature, or shows a notice if it is locked. Does nothing while its announcement is about to come.</summary>
    public void Press()
    {
        if (State is FeatureState.Free or FeatureState.Unlocked && FindAbove<Panel>() is { } home)
            home.Run(Open(home));
        else if (State == FeatureState.Locked)
            PanelManager.ShowNotice(Hint, noticeType: ENotice.OnlyYes);
    }
}
