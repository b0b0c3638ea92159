using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>
/// The card of one copy of the save: where it lies, its date, level, experience, gold and gems. The amounts are written in full, so that
/// two copies can be told apart.
/// </summary>
public sealed class SaveInfoView : Plate
{
    private readonly ExpHandler levels = new(0, DataManager.Base.ExpRequire.Rows);
    private string date = "";

    /// <param name="saveType">Chooses the picture and the title.</param>
    /// <param name="button">An action at the card's foot.</param>
    public SaveInfoView(ESaveType saveType, UIBaseButton? button = null) : base(Kit.Well)
    {
        bool isLocal = saveType == ESaveType.Local;
        Width = 500;
        Column card = Add(new Column
        {
            Spacing = 16,
            Margin = new Edges(24, 24, 24, 28),
            Children =
            [
                new Image(isLocal ? "online/computer" : "online/cloud") { Size = new Vector2(140) },
                new Label { Key = isLocal ? LocalizeKey.CloudKey._ThisComputer : LocalizeKey.CloudKey._Cloud, Style = TextStyle.Title },
                new Label { Text = () => date, Style = TextStyle.Small with { Size = 24 }, MaxWidth = 440 },
                new Row
                {
                    Spacing = 12,
                    Children =
                    [
                        new Image("online/level") { Size = new Vector2(76), Children = [new Label { Text = () => $"{Save.Level}", Style = TextStyle.Button with { Size = 32 } }] },
                        new UIProgress(Kit.BarLevel) { Width = 300, Height = 44, Amount = () => IntoLevel / Math.Max(LevelSpan, 1f), Text = () => $"{IntoLevel:N0}" },
                    ],
                },
                Amount(EResource.Gold, () => Save.Coin),
                Amount(EResource.Gem, () => Save.Gem),
            ],
        });
        if (button != null)
            card.Add(button);
    }

    public SavePackage Save
    {
        get;
        set => (field, date) = (value, LocalizeText.GetLocalize(LocalizeKey.CloudKey._Date, value.ShownTime));
    } = new("", "", 0, 0, 0, 1);

    private long IntoLevel => Save.Xp - levels.LevelToExp(Save.Level);

    private long LevelSpan => levels.LevelToExp(Math.Clamp(Save.Level + 1, 1, levels.MaxLevel)) - levels.LevelToExp(Save.Level);

    private static UIPill Amount(EResource resource, Func<long> amount)
    {
        string? icon = ResourcesLoader.GetSprite(AtlasName.Resources, resource)?.Name;
        return new UIPill { Width = 350, Margin = new Edges(24, 6, 0, 6), Icon = () => icon, Text = () => $"{amount():N0}" };
    }
}
