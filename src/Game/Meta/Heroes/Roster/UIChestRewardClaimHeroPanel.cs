using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Meta;

/// <summary>Presents a hero that the player has just got. It credits nothing, and cannot be closed during its first two seconds.</summary>
public sealed class UIChestRewardClaimHeroPanel : Panel
{
    private const float LockedSeconds = 2;

    private readonly UIPlayerActor heroView = new() { FigureHeight = 440 };
    private readonly Particles confetti = HeroEffects.Confetti();
    private readonly Widget light;
    private bool canClose;

    public UIChestRewardClaimHeroPanel()
    {
        Add(new Veil { Closes = true, Top = Kit.Veil.WithAlpha(0.94f), Bottom = Kit.Veil.WithAlpha(0.94f) }, index: 0);
        light = new Widget
        {
            At = new Vector2(0, 60),
            Alpha = 0.25f,
            Children = [new Image(Kit.Rays) { Size = new Vector2(1400), Components = [new Spinner { DegreesPerSecond = 16 }] }],
        };
        Content = new Overlay
        {
            TouchMode = TouchMode.Transparent,
            Components = [new UITweenFadeMove()],
            Children =
            [
                light,
                new SceneObject("Confetti") { LocalPosition = new Vector2(0, -1), Components = [confetti] },
                new UIHeroPedestal(heroView) { At = new Vector2(0, 30) },
                new Plate("ui-kit-4/ribbon")
                {
                    At = new Vector2(0, 450),
                    MinWidth = 620,
                    Height = 118,
                    Components = [new UITweenScale()],
                    Children = [new Label { Key = "Hero/New", Style = TextStyle.Huge with { Size = 60 }, Margin = new Edges(90, 0, 90, 14) }],
                },
                new Column
                {
                    At = new Vector2(0, -346),
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -80), DelayIn = 0.5f }],
                    Children =
                    [
                        new Label { Text = () => LocalizeText.GetLocalize(heroView.Hero), Style = TextStyle.Huge },
                        new Label { Text = () => heroView.Hero.GetPassiveDescription(), Style = TextStyle.Body with { Size = 34 } },
                    ],
                },
            ],
        };
        Add(new UIBaseButton
        {
            Name = "ButtonContinue",
            Look = ButtonLook.None,
            Text = InputHint.Of("Common/TapToContinue"),
            TextStyle = TextStyle.Label,
            At = new Vector2(0, -484),
            IsDefault = true,
            Clicked = Close,
            IsShown = () => canClose,
        });
    }

    public override void Show() => Show(DataManager.Save.User.Hero);

    public void Show(EHero hero)
    {
        heroView.Show(hero);
        base.Show();
        Delay(LockedSeconds, () => canClose = true);
        heroView.DropIn("idle/fight", landed: () =>
        {
            Sounds.Play("Jingle/Unlock");
            PlayVFXAppear();
            confetti.Play();
            light.FadeTo(0.8f, 0.3f);
        });
    }

    public void PlayVFXAppear() => heroView.PlayVFXAppear();

    public override void Close()
    {
        if (canClose)
            base.Close();
    }
}
