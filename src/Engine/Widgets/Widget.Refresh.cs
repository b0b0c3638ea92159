namespace Engine;

public partial class Widget
{
    private bool hasFailed;

    /// <summary>Once a frame while the widget is on a screen: reads the functions that it was given.</summary>
    protected virtual void OnRefresh()
    {
    }

    protected override void OnChildrenChanged() => AskForLayout();

    internal void RefreshTree()
    {
        if (!IsVisible)
            return;

        Refresh();
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget child)
                continue;

            if (child.IsShown != null)
                child.AskWhetherShown();
            if (child.IsActive)
                child.RefreshTree();
        }
    }

    // A function that throws would throw in every frame, so it is logged once and the widget keeps what it shows.
    private protected void Refresh()
    {
        if (hasFailed)
            return;

        try
        {
            OnRefresh();
        }
        catch (Exception error)
        {
            hasFailed = true;
            Logger.Error(LogName, error);
        }
    }

    private void AskWhetherShown()
    {
        if (hasFailed)
            return;

        try
        {
            SetActive(IsShown!());
        }
        catch (Exception error)
        {
            hasFailed = true;
            Logger.Error(LogName, error);
        }
    }
}
