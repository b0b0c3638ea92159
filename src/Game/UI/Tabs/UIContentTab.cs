namespace Game.UI;

/// <summary>A page of a <see cref="UITabControl"/>. What it waits for ends when another page is chosen.</summary>
public class UIContentTab : Overlay
{
    /// <summary>It was chosen, perhaps again: lists begin at their upper left, transitions play.</summary>
    public virtual void Show()
    {
        FindBelow<ScrollView>()?.NormalizedPosition = new System.Numerics.Vector2(0, 1);
        if (Find<UITweenRunner>() is not { } runner)
            return;

        runner.Init();
        runner.Run(runner.Show());
    }

    /// <summary>What it shows may have changed.</summary>
    public virtual void UpdateUI()
    {
    }

    public virtual void Close() => SetActive(false);
}
