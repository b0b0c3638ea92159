using Engine;

namespace Viewer;

/// <summary>A whole picture of the game, built from what lives in it.</summary>
internal sealed class MockPage : Page
{
    public override string Address => "Mock/Battle";
    public override string Shows => "a fight with the first boss";

    public override void Build(SceneObject root, string address) => MockBattle.Build(root);
}
