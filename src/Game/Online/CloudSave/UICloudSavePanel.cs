using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Shows this computer's save beside the cloud copy, uploads it on demand, and says what came of it.</summary>
public sealed class UICloudSavePanel : Panel
{
    private readonly CloudSaveController cloud;
    private readonly SaveInfoView localView = new(ESaveType.Local);
    private readonly SaveInfoView cloudView;
    private string status = "";
    private Color statusColor = Color.White;
    private bool isUploading;

    public UICloudSavePanel(CloudSaveController cloud, CloudFolder folder)
    {
        this.cloud = cloud;
        cloudView = new SaveInfoView(ESaveType.Cloud) { IsShown = () => cloud.Cloud != null };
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
                    new Row { Spacing = 28, Align = Align.Stretch, Children = [localView, new Widget { Children = [new Image(Kit.Arrow) { Size = new Vector2(56) }] }, cloudView, NoCopy()] },
                    new Label { Text = () => status, TintOf = () => statusColor, Style = TextStyle.Body, Wraps = true, MaxWidth = 1000, IsShown = () => status != "" },
                    new UIBaseButton
                    {
                        Name = "ButtonUpload", Key = LocalizeKey.CloudKey._Upload, Icon = static () => "online/cloud", IconSize = 56, Look = ButtonLook.Primary,
                        MinWidth = 380, IsDefault = true, IsEnabled = () => !isUploading, Clicked = () => cloud.Run(Upload()),
                    },
                    new UIFolderLine(LocalizeKey.CloudKey._Folder, folder.Location),
                ],
            },
        };
    }

    public void SetUp(SavePackage current)
    {
        localView.Save = current;
        ShowCopy();
        Show();
    }

    private void ShowCopy()
    {
        if (cloud.Cloud is { } copy)
            cloudView.Save = copy;
    }

    /// <summary>Takes the place of the cloud copy until the first upload.</summary>
    private Plate NoCopy() => new(Kit.Well)
    {
        Width = 500,
        IsShown = () => cloud.Cloud == null,
        Children = [new UIEmptyState("online/cloud", LocalizeKey.CloudKey._NoCopy) { MaxWidth = 440 }],
    };

    /// <summary>The service owns this flow, so the overlay is hidden even if the panel has gone.</summary>
    private async Task Upload()
    {
        isUploading = true;
        WaitingPanel.Show();
        bool isSaved = await cloud.Save() == ESaveStatus.Success;
        WaitingPanel.Hide();
        isUploading = false;

        if (isSaved)
            localView.Save = cloud.Local;
        ShowCopy();
        status = LocalizeText.GetLocalize(isSaved ? LocalizeKey.CloudKey._Saved : cloud.Problem ?? LocalizeKey.CloudKey._NotWritten, cloud.Local.ShownTime);
        statusColor = isSaved ? Kit.Good : Kit.Bad;
    }
}
