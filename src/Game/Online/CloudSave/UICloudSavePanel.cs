using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Shows this computer's save, uploads it on demand, and says what came of it.</summary>
public sealed class UICloudSavePanel : Panel
{
    private readonly CloudSaveController cloud;
    private readonly SaveInfoView view;
    private string status = "";
    private Color statusColor = Color.White;
    private bool isUploading;

    public UICloudSavePanel(CloudSaveController cloud, CloudFolder folder)
    {
        this.cloud = cloud;
        view = new SaveInfoView(ESaveType.Local, new UIBaseButton
        {
            Name = "ButtonUpload", Key = LocalizeKey.CloudKey._Upload, Icon = static () => "online/cloud", IconSize = 56, Look = ButtonLook.Primary,
            MinWidth = 340, IsEnabled = () => !isUploading, Clicked = () => cloud.Run(Upload()),
        });
        Content = new UIWindow
        {
            Title = LocalizeKey.CloudKey._Title,
            HasClose = true,
            MinWidth = 820,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Children =
                [
                    view,
                    new Label { Text = () => status, TintOf = () => statusColor, Style = TextStyle.Body, Wraps = true, MaxWidth = 740 },
                    new UIFolderLine(LocalizeKey.CloudKey._Folder, folder.Location),
                ],
            },
        };
    }

    public void SetUp(SavePackage current)
    {
        view.Save = current;
        status = cloud.Cloud is { } copy
            ? LocalizeText.GetLocalize(LocalizeKey.CloudKey._LastUpload, copy.TimeStamp)
            : LocalizeText.GetLocalize(LocalizeKey.CloudKey._NoCopy);
        Show();
    }

    /// <summary>The service owns this flow, so the overlay is hidden even if the panel has gone.</summary>
    private async Task Upload()
    {
        isUploading = true;
        WaitingPanel.Show();
        bool isSaved = await cloud.Save() == ESaveStatus.Success;
        WaitingPanel.Hide();
        isUploading = false;

        if (isSaved)
            view.Save = cloud.Local;
        status = LocalizeText.GetLocalize(isSaved ? LocalizeKey.CloudKey._Saved : cloud.Problem ?? LocalizeKey.CloudKey._NotWritten, cloud.Local.TimeStamp);
        statusColor = isSaved ? Kit.Good : Kit.Bad;
    }
}
