/*
 * Presents one feature in a window, then hands over to that feature's button. Show stores the
 * feature first, because the title and the text look it up each time they are read. Close starts
 * the picture's flight and closes the panel without waiting for it. Only when the flight has ended
 * is the button told to look unlocked.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Announces a feature. When the player closes it, its picture flies to the button.</summary>
public sealed class UIUnlockFeaturePanel : Panel
{
    private const float Flight = 0.6f;

    private readonly Image icon = new() { Size = new Vector2(190) };
    private EFeature feature;

    public UIUnlockFeaturePanel() => Content = new UIWindow
    {
        TitleText = () => LocalizeText.GetLocalize($"Common/Title_{feature}"),
        MinWidth = 620,
        Body = new Column
        {
            Spacing = 26,
            Children =
            [
                new Widget { Size = new Vector2(230), Margin = new Edges(0, 26, 0, 0), Children = [new TurningRays(), icon] },
                new Label { Text = () => LocalizeText.GetLocalize($"Notice/Notice.Unlock_{feature}"), Style = TextStyle.Body with { Size = 30 }, Wraps = true, MaxWidth = 560 },
                new UIBaseButton { Name = "ButtonUnlock", Look = ButtonLook.Primary, Key = "Common/OK", IsDefault = true, MinWidth = 260, Clicked = Close },
            ],
        },
    };

    public void Show(EFeature feature)
    {
        this.feature = feature;
        icon.Show(ResourcesLoader.GetSprite(AtlasName.FeatureButton, feature));
        Show();
    }

    public override void Close()
    {
        // Keeps a repeated call from starting a second flight.
        if (!IsOpen)
            return;

        // Taken before base.Close, so the flight starts where the icon stood in the open window.
        Vector2 from = icon.ToScreen(icon.Area.Centre);
        // The manager runs the flight, since it outlasts this panel. If no seen button matches the
        // feature, the panel just closes.
        if (PanelManager.Instance is { } manager && Target(manager) is { } button)
            manager.Run(FlyTo(button, from));
        base.Close();
    }

    private UIButtonFeature? Target(PanelManager manager) =>
        manager.Object.FindAllBelow<UIButtonFeature>().Find(button => button.Feature == feature && button.IsSeen);

    private async Task FlyTo(UIButtonFeature button, Vector2 from)
    {
        await UIHelper.FloatIcon(ResourcesLoader.GetSprite(AtlasName.FeatureButton, feature), from, button, Flight * 2, scale: 1.4f);
        button.Show();
    }

    /// <summary>Light behind something new.</summary>
    private sealed class TurningRays : Image
    {
        private readonly WidgetEffect turn;

        public TurningRays() : base(Kit.Rays)
        {
            Size = new Vector2(330);
            turn = AddEffect();
        }

        /// <summary>
        /// The angle is computed from the clock rather than summed from deltas, so uneven frames
        /// add no error.
        /// </summary>
        protected override void OnUpdate(float delta) => turn.Rotation = (RealTime.Now * 20).Within(360);
    }
}
