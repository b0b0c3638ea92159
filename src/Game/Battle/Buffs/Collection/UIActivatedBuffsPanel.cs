using Game.UI;

namespace Game.Battle;

/// <summary>A pop-up with the cards of the run.</summary>
public sealed class UIActivatedBuffsPanel : Panel
{
    private readonly UIBuffCollectionView collectionView = new();

    public UIActivatedBuffsPanel() => Content = new UIWindow { Title = "Pause/Cards", HasClose = true, Body = collectionView };

    public override void PostInit() => collectionView.Show(RunCards.Collection);
}
