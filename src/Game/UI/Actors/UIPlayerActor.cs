using Game.Data;
using Game.Visuals;

namespace Game.UI;

/// <summary>The preview of a hero. It follows the hero's worn skin and the player's gun by itself, and blinks.</summary>
public sealed class UIPlayerActor : UIActor
{
    private const int BlinkTrack = 1;
    private const float BlinkInterval = 3.1f;

    private static readonly Color Silhouette = Color.Hex("1B1433");

    private readonly Particles vfxAppear = HeroEffects.Appear();
    private string shownGun = "";

    public UIPlayerActor() => Stand.Add(new SceneObject("Appear") { Components = [vfxAppear] });

    public EHero Hero { get; private set; } = EHero.None;

    /// <summary>The looping clip that a newly shown figure plays.</summary>
    public string Pose { get; init; } = "idle/fight";

    /// <summary>Replaces the worn skin; a null result shows the hero's own look.</summary>
    public Func<HeroSkinEntity?>? Skin { get; init; }

    /// <summary>The id of a gun to hold in place of the player's own.</summary>
    public string? Gun { get; set; }

    /// <summary>While true, the hero is a silhouette.</summary>
    public Func<bool>? IsShadow { get; init; }

    /// <summary>The same for all heroes, so that long ears or a hat do not shrink one.</summary>
    protected override float NaturalHeight => 2;

    /// <summary>Shows a hero. The appear effect plays when this changes the figure.</summary>
    public void Show(EHero hero)
    {
        Hero = hero;
        Dress();
    }

    public void PlayVFXAppear()
    {
        vfxAppear.Clear();
        vfxAppear.Shades = Hero.GetShades();
        vfxAppear.Play();
    }

    /// <summary>Cancelled when the preview is disabled during the wait.</summary>
    public void PlayVFXAppearDelay(float delay) => Delay(delay, PlayVFXAppear);

    /// <summary>One hop of joy, then back to <see cref="Pose"/>.</summary>
    public void Cheer()
    {
        SetAnimation(0, "win", isLoop: false);
        AddAnimation(0, Pose, isLoop: true);
    }

    protected override void OnEnabled() => Every(BlinkInterval, () => SetAnimation(BlinkTrack, "blink", isLoop: false));

    protected override void OnRefresh() => Dress();

    private void Dress()
    {
        if (Hero == EHero.None)
            return;

        string figure = Hero.GetFigureName(Skin != null ? Skin() : DataManager.Save.User.GetHero(Hero)?.GetSkinCurrent());
        if (figure != Figure?.Skeleton.Name)
        {
            Show(figure);
            SetAnimation(0, Pose, isLoop: true);
            PlayVFXAppear();
            shownGun = "";
        }

        string? gun = Gun ?? Host.Current.Get<PlayerContext>().Data.EquipmentHandler?.GetEquipment(EEquipment.MainWeapon)?.Id;
        if (gun != null && gun != shownGun)
            SetSkin(shownGun = gun);
        Figure!.Cover = IsShadow?.Invoke() == true ? Silhouette : Color.Clear;
    }
}
