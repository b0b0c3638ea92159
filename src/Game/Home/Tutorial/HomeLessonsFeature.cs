using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>The three lessons after the first run: open a chest, equip an item, enhance the gun.</summary>
public sealed class HomeLessonsFeature : Feature
{
    public override void AddServices(Architecture services) => services.Register<TutorialController>();

    public override void Connect(Host host)
    {
        TutorialController lessons = host.Get<TutorialController>();
        HomeFeatures home = host.Get<HomeFeatures>();
        home.Tutorial = lessons.TutorialRunning;
        home.IsLessonRunning = () => lessons.IsLessonRunning;
    }
}
