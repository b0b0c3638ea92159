using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Lets the player choose between this computer's save and the cloud copy. Neither is the default, and only a choice closes it.</summary>
public sealed class UIResolveSaveConflictPanel : Panel
{
    private readonly SaveInfoView localView;
    private readonly SaveInfoView cloudView;

    public UIResolveSaveConflictPanel(CloudFolder folder)
    {
        OverrideBack = true;
        localView = Card(ESaveType.Local);
        cloudView = Card(ESaveType.Cloud);
        Content = new UIWindow
        {
            Title = LocalizeKey.CloudKey._ChooseTitle,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Children =
                [
                    new Label { Key = LocalizeKey.CloudKey._Choose, Style = TextStyle.Body with { Size = 28 }, Wraps = true, MaxWidth = 1000 },
                    new Row { Spacing = 28, Children = [localView, cloudView] },
                    new UIFolderLine(LocalizeKey.CloudKey._Folder, folder.Location),
                ],
            },
        };
    }

    public event Action<ESaveType, SavePackage>? OnResolve;

    public void SetUp(SavePackage local, SavePackage cloud)
    {
        (localView.Save, cloudView.Save) = (local, cloud);
        Show();
    }

    private SaveInfoView Card(ESaveType type) =>
        new(type, new UIBaseButton { Name = $"ButtonKeep{type}", Key = LocalizeKey.CloudKey._Keep, MinWidth = 340, Clicked = () => OnSelect(type) });

    private void OnSelect(ESaveType type)
    {
        if (!IsOpen)
            return;

        OnResolve?.Invoke(type, (type == ESaveType.Local ? localView : cloudView).Save);
        Close();
    }
}
