using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>
/// Shows rewards that were already credited. It cannot be closed while they appear, as whoever has just skipped a show by
/// clicking would not see them.
/// </summary>
public sealed class UIRewardPanel : Panel
{
    private const int Columns = 6;
    private const int MaxRows = 4;
    private const float SlotPitch = 148;
    private const float SecondsToSee = 0.6f;
    private const float SecondsPerReward = 0.05f;

    private readonly Veil veil = new(opacity: 0.92f);
    private readonly UILootCollectionView lootCollectionView = new() { HasEffects = true };
    private readonly Label title = new() { Key = "Common/Title_Common_Reward", Style = TextStyle.Huge with { Size = 60 } };
    private readonly Button tapToContinue = new()
    {
        Name = "ButtonContinue",
        IsDefault = true,
        IsActive = false,
        Children = [new Label { Text = InputHint.Of("Common/TapToContinue"), Style = TextStyle.Label, Alpha = 0.9f }],
    };

    public UIRewardPanel()
    {
        // There is no window behind the rewards, so the background is darkened more than usual.
        Add(veil, index: 0);
        lootCollectionView.Add(new TapToClose(() => tapToContinue.IsActive));
        tapToContinue.Clicked = Close;
        Content = new Column
        {
            Spacing = 30,
            Components = [new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true }],
            Children =
            [
                new Widget
                {
                    Height = 130,
                    Children =
                    [
                        new Image(Kit.Rays) { Size = new Vector2(620), Alpha = 0.55f, At = new Vector2(0, -180), Components = [new Spinner { DegreesPerSecond = 30 }] },
                        new Image(Kit.Glow) { Size = new Vector2(520), Alpha = 0.8f, At = new Vector2(0, -180) },
                        new Plate("ui-kit-4/ribbon") { MinWidth = 560, Height = 118, Children = [new Stack { Margin = new Edges(90, 0, 90, 14), Children = [title] }] },
                    ],
                },
                lootCollectionView,
                tapToContinue,
            ],
        };
    }

    /// <summary>Called for each slot after it is filled.</summary>
    public OnSpawnInventorySlotReward? OnSlotReward { get; set; }

    public IReadOnlyList<UIInventorySlot> InventorySlot => lootCollectionView.GetLootItems();

    public void SetTitle(string text) => title.Text = () => text;

    /// <summary>Celebrates a special reward with confetti.</summary>
    public void PlayParticle() => Celebration.Confetti(this);

    public void Show(IReadOnlyList<LootParams> loots)
    {
        Show();
        LetClose(false);
        // A few rewards are centred in one row; more are shown as a list.
        lootCollectionView.Width = Math.Min(loots.Count, Columns) * SlotPitch + 8;
        lootCollectionView.Height = Math.Clamp((loots.Count + Columns - 1) / Columns, 1, MaxRows) * (SlotPitch + 4) - 4;
        lootCollectionView.Show(loots, OnSlotReward);
        Delay(SecondsToSee + SecondsPerReward * loots.Count, () => LetClose(true));
    }

    private void LetClose(bool canClose)
    {
        tapToContinue.SetActive(canClose);
        (veil.Closes, OverrideBack) = (canClose, !canClose);
    }

    /// <summary>A tap between the slots also closes the panel.</summary>
    private sealed class TapToClose(Func<bool> canClose) : Component, IPointerListener
    {
        void IPointerListener.OnPointerClick(Press press)
        {
            if (canClose())
                Object.FindAbove<Panel>()?.Close();
        }
    }
}
