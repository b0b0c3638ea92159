using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the merge screen. It appears when the loadout is unlocked.</summary>
public sealed class UIButtonEvolve : UIMenuButton
{
    public UIButtonEvolve()
    {
        ButtonFeatureSave features = DataManager.Save.ButtonFeature;
        AbGameFeatureUnlock switches = Host.Current.Get<AbGameFeatureUnlock>();
        Name = "ButtonEvolve";
        Picture = static () => "gear/merge";
        Title = "Merge/Title";
        IsShown = () => features.IsUnlock(EFeature.Loadout) && switches.Has(EFeature.Loadout);
        Add(new MergeableNotiCondition());
        Add(new UIBadge());
    }

    protected override void Action()
    {
        Logger.Log("Show Evolve Game");
        Panel home = FindAbove<Panel>()!;
        home.Run(home.LeaveFor<UIMergeRarityPanel>());
    }
}
