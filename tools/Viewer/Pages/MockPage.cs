using Engine;

namespace Viewer;

/// <summary>Whole pictures of the game, built from what lives in it.</summary>
internal sealed class MockPage : Page
{
    public override string Address => "Mock/Battle";
    public override string Shows => "a fight with the first boss; Mock/Home, the home screen to click through";

    public override void Build(SceneObject root, string address)
    {
        if (RestOf(address) == "Home")
            MockHome.Build(root);
        else
            MockBattle.Build(root);
    }
}
