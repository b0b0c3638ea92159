/*
 * Builds the card once and gives its parts functions instead of values, so that portrait, name,
 * level and bar follow the player's data without a setter. Portrait and name come from the save,
 * level and experience from the player's experience handler.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>The player card: hero portrait, name, level and experience.</summary>
public sealed class UIPlayerInfoView : Plate
{
    private readonly PlayerContext player;
    private readonly UserSave userSave;

    public UIPlayerInfoView(PlayerContext player, UserSave userSave) : base("ui-kit-4/plate")
    {
        (this.player, this.userSave) = (player, userSave);
        Size = new Vector2(400, 112);
        Add(new Image("ui-kit-4/offer.epic") { Anchor = Anchor.Left, Size = new Vector2(120), Margin = new Edges(8, 0, 0, 0) });
        Add(new Image { Sprite = () => userSave.HeroCurrent.GetPortrait()?.Name, Anchor = Anchor.Left, Size = new Vector2(92), Margin = new Edges(22, 0, 0, 0) });
        Add(new Label { Text = () => userSave.PlayerName, Style = TextStyle.Button with { Size = 32 }, Anchor = Anchor.TopLeft, Margin = new Edges(148, 14, 0, 0), MaxWidth = 226 });
        Add(new UIProgress(Kit.BarLevel)
        {
            Anchor = Anchor.BottomLeft,
            Margin = new Edges(146, 0, 0, 14),
            Width = 222,
            Height = 40,
            Amount = () => Level.LevelProgress,
            Text = () => Progress,
        });
        Add(new Image("ui-kit-4/level") { Anchor = Anchor.BottomLeft, At = new Vector2(98, -10), Children = [new Label { Text = () => $"{Level.CurrentLevel}", Style = TextStyle.Number }] });
    }

    /// <summary>
    /// Looked up on each use rather than kept, so the card follows the handler that PlayerData
    /// holds at that moment.
    /// </summary>
    private ExpHandler Level => player.PlayerData.ExpHandler;

    /// <summary>The experience earned on this level, and the amount it needs.</summary>
    private Phrase Progress
    {
        get
        {
            long start = Level.LevelToExp(Level.CurrentLevel);
            long next = Level.LevelToExp(Level.NextLevel);
            // If the levels start at 100 and 250 and the total is 160, this gives "60 / 150". A
            // next level that starts no higher leaves nothing to earn, so the maximum text
            // replaces the numbers.
            return next > start ? (Phrase)$"{Level.TotalExpAmount - start} / {next - start}" : LocalizeText.GetLocalize(LocalizeKey.CommonKey._Max);
        }
    }
}
