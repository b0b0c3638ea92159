/*
 * Presents a bought node in a window with a burst and a sound. Closing is held back at first:
 * canClose starts false, a delayed callback sets it, and Close does nothing until then.
 */
using Game.UI;

namespace Game.Meta;

/// <summary>Shows the node that was just bought. A second click of the purchase cannot close it.</summary>
public sealed class UISkillTreeResultPanel : Panel
{
    private const float ShortestShow = 0.5f;

    private readonly UISkillTreeNodeView view = new();
    private bool canClose;

    public UISkillTreeResultPanel()
    {
        Content = new UIWindow
        {
            TitleText = () => view.Title,
            Width = 640,
            Body = new Column
            {
                Spacing = 24,
                Children = [view, new UIBaseButton { Name = "ButtonOk", Key = "SkillTree/Grown", Look = ButtonLook.Primary, MinWidth = 300, IsDefault = true, Clicked = Close }],
            },
        };
        Veil!.Closes = true;
    }

    public void Show(SkillTreeStageEntity node)
    {
        // The view is filled before the panel opens, because the window's title is read from it.
        view.Show(node, isClaimed: true);
        Show();
        view.Celebrate();
        Sounds.Play("SFX/UI/sfx_upgrade");
        Delay(ShortestShow, () => canClose = true);
    }

    public override void Close()
    {
        // The OK button also ends up here, so a click in the first 0.5 seconds is dropped, not
        // postponed.
        if (canClose)
            base.Close();
    }
}
