namespace Engine;

public partial class Widget
{
    private bool hasFailed;

    /// <summary>Called every frame while the widget is on a screen. Reads the functions passed to it.</summary>
    protected virtual void OnRefresh()
    {
    }

    protected override void OnChildrenChanged() => AskForLayout();

    internal void RefreshTree()
    {
        if (!IsVisible)
            return;

        Refresh();
        List<SceneObject> children = ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is not Widget child)
                continue;

            if (child.IsShown != null)
                child.AskWhetherShown();
            if (child.IsActive)
                child.RefreshTree();
        }
    }

    /// <summary>False if the next frame will hide it or a widget around it, for example because of an earlier click in this frame.</summary>
    private protected bool IsStillShown()
    {
        for (Widget? widget = this; widget != null; widget = widget.Outer)
        {
            if (!widget.hasFailed && widget.IsShown?.Invoke() == false)
                return false;
        }

        return true;
    }

    // An exception is logged only once, as the function would throw every frame. The widget keeps its state.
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
            Logger.LogError(LogName, error);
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
            Logger.LogError(LogName, error);
        }
    }
}
