using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>What unlock conditions tell when they may have come true.</summary>
public interface IFeatureButton
{
    /// <summary>Has the feature announced if the player has just reached it.</summary>
    void Init();
}

/// <summary>
/// The way from the home screen to a feature. Its look follows the feature's state by itself. What unlocks the feature and
/// what decides whether it is on offer hang on it as components.
/// </summary>
public sealed class UIButtonFeature : Widget, IFeatureButton
{
    private readonly ButtonFeatureSave flags = DataManager.Save.ButtonFeature;
    private readonly AbGameFeatureUnlock switches = Host.Current.Get<AbGameFeatureUnlock>();
    private readonly UIPictureButton button;
    private IUnlockable? unlockCondition;
    private IHasActivate? hasActivated;
    private bool isPresented;

    /// <param name="feature">Its name is also that of its picture and text.</param>
    /// <param name="button">Its look. Nothing of it has to be set.</param>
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
        IsShown = () => State is not (FeatureState.Off or FeatureState.Inactive) && (State != FeatureState.Locked || IsShowOverride);
    }

    public EFeature Feature { get; }

    /// <summary>Out of reach, it is grey; otherwise it is not there.</summary>
    public bool IsShowOverride { get; init; } = true;

    /// <summary>Leads from the home screen to the feature.</summary>
    public required Func<Panel, Task> Open { get; init; }

    /// <summary>What tells of news in it.</summary>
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

    /// <summary>The announcement has arrived: it looks unlocked from now on.</summary>
    public void Show() => isPresented = true;

    protected override void OnCreated()
    {
        unlockCondition = Find<IUnlockable>();
        hasActivated = Find<IHasActivate>();
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        bool isOpen = State is FeatureState.Free or FeatureState.Unlocked || isPresented;
        IsGrey = !isOpen && IsShowOverride;
        button.Alpha = isOpen || IsShowOverride ? 1 : 0;
    }

    /// <summary>Opens the feature, or says that it is too early.</summary>
    public void Press()
    {
        if (State is FeatureState.Free or FeatureState.Unlocked && FindAbove<Panel>() is { } home)
            home.Run(Open(home));
        else
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_FeatureLocked, translate: true, ENotice.OnlyYes);
    }
}
