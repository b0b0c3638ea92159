using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the pass: the season as its name, the level on a shield, and a bar to the next.</summary>
internal sealed class UIButtonBattlePass : UITileButton
{
    private readonly FilledText seasonTxt = new("Common/Title_Season");
    private readonly BattlePassService pass;

    public UIButtonBattlePass(BattlePassService pass)
    {
        this.pass = pass;
        Add(new Image("pass/shield")
        {
            Size = new Vector2(52, 58),
            Anchor = Anchor.TopLeft.By(0.25f, 0.8f),
            Children = [new Label { Text = () => $"{pass.Level}", Style = TextStyle.Number, At = new Vector2(0, -2) }],
        });
        Add(new UIProgress(Kit.BarLevel) { Amount = () => pass.ProgressExp, Width = 200, LocalScale = new Vector2(0.5f), At = new Vector2(0, -34) });
    }

    protected override void OnInit() => TitleText = () => seasonTxt.With(pass.Season + 1);
}
