using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.UI;
using Play;

namespace Viewer;

/// <summary>The home screen as it will be: a button for every feature, in every state that there is.</summary>
internal sealed class HomePage : Page
{
    private static readonly (EFeature Feature, FeatureState State, EHomePlace Place)[] Buttons =
    [
        (EFeature.Quest, FeatureState.Unlocked, EHomePlace.Left),
        (EFeature.Guild, FeatureState.Free, EHomePlace.Left),
        (EFeature.TowerHall, FeatureState.Reachable, EHomePlace.Left),
        (EFeature.SevenDaysLogin, FeatureState.Inactive, EHomePlace.Left),
        (EFeature.LuckyWheel, FeatureState.Locked, EHomePlace.Left),
        (EFeature.BattlePass, FeatureState.Unlocked, EHomePlace.Right),
        (EFeature.PiggyBank, FeatureState.Off, EHomePlace.Right),
        (EFeature.PlayGift, FeatureState.Locked, EHomePlace.Right),
        (EFeature.MiningAndTech, FeatureState.Unlocked, EHomePlace.Right),
        (EFeature.SkillTree, FeatureState.Reachable, EHomePlace.BottomLeft),
        (EFeature.Talent, FeatureState.Locked, EHomePlace.BottomRight),
        (EFeature.DungeonEvent, FeatureState.Unlocked, EHomePlace.BottomRight),
    ];

    public override string Address => "Home";
    public override string Shows => "the home screen with all features in all their states; Home/Unlock announces one; Home/de in German; Home/World7 at a later gate";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        DatasaveManager saves = DataManager.Save;
        int dungeon = RestOf(address).StartsWith("World") ? int.Parse(RestOf(address)["World".Length..]) - 1 : 0;
        if (dungeon > 0)
            PreparedSave.Apply(host, dungeon);

        saves.Dungeon.ShowAnimDungeon(dungeon);
        saves.Dungeon.BestStage = 12;
        saves.Get<TutorialsSave>().CompleteTutorial();
        saves.User.Experience = 50;
        if (RestOf(address) == "de")
            host.Get<Localization>().Choose(Languages.German);

        if (dungeon == 0)
            AddSampleButtons(host, saves);

        MenuGameScene.Build(root);
        // Only who asks for it sees the announcements.
        if (RestOf(address) != "Unlock")
            host.Add(FramePhase.Tick, "queues", _ => host.Get<HomeQueues>().Clear());
    }

    private static void AddSampleButtons(Host host, DatasaveManager saves)
    {
        host.Get<AbGameFeatureUnlock>().Features = [.. Buttons.Select(static one => new FeatureUnlockable(one.Feature, one.State != FeatureState.Off))];
        foreach ((EFeature feature, FeatureState state, EHomePlace place) in Buttons)
        {
            if (state is FeatureState.Unlocked or FeatureState.Inactive)
                saves.ButtonFeature.Unlock(feature);
            host.Get<HomeButtons>().Add(place, 0, () => Create(feature, state, place));
        }
    }

    private static UIButtonFeature Create(EFeature feature, FeatureState state, EHomePlace place)
    {
        UIPictureButton look = place is EHomePlace.Left or EHomePlace.Right ? new UITileButton() : new UIMenuButton();
        UIButtonFeature button = new(feature, look) { Open = static _ => Task.CompletedTask, News = state == FeatureState.Unlocked ? new HasNotiTask { HasNoti = true } : null };
        if (state != FeatureState.Free)
            button.Add(new Condition(state != FeatureState.Locked));
        if (state == FeatureState.Inactive)
            button.Add(new Season());
        return button;
    }

    private sealed class Condition(bool isMet) : Component, IUnlockable
    {
        public bool Validate() => isMet;
    }

    private sealed class Season : Component, IHasActivate
    {
        public bool HasActive() => false;
    }
}
