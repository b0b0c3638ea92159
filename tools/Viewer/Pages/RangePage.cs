using Engine;
using Game.Battle;

namespace Viewer;

/// <summary>The shooting range, to be played.</summary>
internal sealed class RangePage : Page
{
    public override string Address => "Range";
    public override string Shows => "the shooting range: A D run, Space jumps, S drops; \"Range/Play\" plays by itself";

    public override void Build(SceneObject root, string address)
    {
        Messenger.AddListener(EventKey.GameLoaded, Begin);
        SceneObject range = Host.Current.Templates.Create("GameMode/Normal_GameController");
        if (RestOf(address) == "Play")
            range.Add(new RangePlayer());
        root.Add(range);

        void Begin(GameController controller)
        {
            Messenger.RemoveListener(EventKey.GameLoaded, Begin);
            controller.Run(controller.Initialize());
        }
    }
}
