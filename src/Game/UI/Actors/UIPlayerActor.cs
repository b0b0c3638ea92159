using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.UI;

/// <summary>A hero preview. It always shows the current skin and the player's current gun, and blinks.</summary>
public sealed class UIPlayerActor : UIActor
{
    private const int BlinkTrack = 1;
    private const float BlinkInterval = 3.1f;
    private const float DropHeight = 900;
    private const float DropSeconds = 0.6f;

    private static readonly Color Silhouette = Color.Hex("1B1433");

    private readonly Particles vfxAppear = HeroEffects.Appear();
    private readonly Particles vfxLevelUp = HeroEffects.LevelUp();
    private readonly Particles vfxStarUp = HeroEffects.StarUp();
    private string shownGun = "";

    public UIPlayerActor() => Stand.Add(new SceneObject("Effects") { Components = [vfxAppear, vfxLevelUp, vfxStarUp] });

    public EHero Hero { get; private set; } = EHero.None;

    /// <summary>The looping clip that a newly shown figure plays.</summary>
    public string Pose { get; init; } = "idle/fight";

    /// <summary>Replaces the player's current skin. Null shows the hero without a skin.</summary>
    public Func<HeroSkinEntity?>? Skin { get; init; }

    /// <summary>The id of a gun to show instead of the player's own.</summary>
    public string? Gun { get; set; }

    /// <summary>While true, only the hero's silhouette is shown.</summary>
    public Func<bool>? IsShadow { get; init; }

    /// <summary>The same for all heroes, so that long ears or a hat do not make a hero smaller.</summary>
    protected override float NaturalHeight => 2;

    /// <summary>Shows a hero, with an effect if the figure changes.</summary>
    public void Show(EHero hero)
    {
        Hero = hero;
        Dress();
    }

    public void PlayVFXAppear()
    {
        vfxAppear.Clear();
        Play(vfxAppear);
    }

    public void PlayLevelUp()
    {
        Play(vfxLevelUp);
        Figure?.Flash();
    }

    public void PlayStarUp()
    {
        Play(vfxStarUp);
        Cheer();
    }

    /// <summary>The hero falls in from above the screen, lands, and continues with the given looping clip.</summary>
    public void DropIn(string pose, Action landed)
    {
        WidgetEffect fall = AddEffect();
        fall.Shift = new Vector2(0, DropHeight);
        vfxAppear.Clear();
        SetAnimation(0, "jump/down", isLoop: true);
        Tweens.Count(this, DropHeight, 0, DropSeconds, height => fall.Shift = new Vector2(0, height)).With(Ease.InQuad).Then(() =>
        {
            RemoveEffect(fall);
            Sounds.Play("Hero/Land");
            SetAnimation(0, "jump/grounding", isLoop: false);
            AddAnimation(0, pose, isLoop: true);
            landed();
        });
    }

    /// <summary>Cancelled when the preview is disabled during the wait.</summary>
    public void PlayVFXAppearDelay(float delay) => Delay(delay, PlayVFXAppear);

    /// <summary>Plays one jump for joy, then returns to <see cref="Pose"/>.</summary>
    public void Cheer()
    {
        SetAnimation(0, "win", isLoop: false);
        AddAnimation(0, Pose, isLoop: true);
    }

    protected override void OnEnabled() => Every(BlinkInterval, () => SetAnimation(BlinkTrack, "blink", isLoop: false));

    protected override void OnRefresh() => Dress();

    private void Play(Particles effect)
    {
        effect.Shades = Hero.GetShades();
        effect.Play();
    }

    private void Dress()
    {
        if (Hero == EHero.None)
            return;

        string figure = Hero.GetFigureName(Skin != null ? Skin() : Hero.GetWornSkin());
        if (figure != Figure?.Skeleton.Name)
        {
            Show(figure);
            SetAnimation(0, Pose, isLoop: true);
            PlayVFXAppear();
            shownGun = "";
        }

        string? gun = Gun ?? Host.Current.Get<PlayerContext>().PlayerData.EquipmentHandler?.GetEquipment(EEquipment.MainWeapon)?.Id;
        if (gun != null && gun != shownGun)
            SetSkin(shownGun = gun);
        Figure!.Cover = IsShadow?.Invoke() == true ? Silhouette : Color.Clear;
    }
}
