using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Lets a tap or a key dismiss its panel. It waits a moment first, because the player is still pressing the battle's keys
/// when the panel appears.
/// </summary>
public sealed class ContinuePrompt : Overlay, IPointerListener
{
    private const float DeafSeconds = 0.9f;

    private double age;

    public ContinuePrompt() => Add(new Label
    {
        Key = "Battle/Continue",
        Style = TextStyle.Label with { Size = 30 },
        Anchor = Anchor.Bottom,
        At = new Vector2(0, 64),
        TintOf = () => Color.White.WithAlpha(age < DeafSeconds ? 0 : 0.75f - 0.25f * (float)Math.Cos((age - DeafSeconds) * 4)),
    });

    void IPointerListener.OnPointerClick(Press press) => Continue();

    protected override void OnUpdate(float delta)
    {
        age += delta;

        if (Input.WasPressed(Key.Space) || Input.WasPressed(Key.Enter))
            Continue();
    }

    private void Continue()
    {
        if (age >= DeafSeconds && FindAbove<Panel>() is { } panel && PanelManager.Instance?.Top == panel)
            panel.OnBack();
    }
}
