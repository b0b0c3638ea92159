namespace Game.UI;

/// <summary>A page of a <see cref="UITabControl"/>. Its flows end when another page is selected.</summary>
public class UIContentTab : Overlay
{
    /// <summary>
    /// Called when the page is selected, even if it was selected before. Scrolls lists back to the start and plays
    /// transitions.
    /// </summary>
    public virtual void Show()
    {
        FindBelow<ScrollView>()?.NormalizedPosition = new System.Numerics.Vector2(0, 1);
        if (Find<UITweenRunner>() is not { } runner)
            return;

        runner.Init();
        runner.Run(runner.Show());
    }

    /// <summary>Updates the page after its data may have changed.</summary>
    public virtual void UpdateUI()
    {
    }

    public virtual void Close() => SetActive(false);
}
