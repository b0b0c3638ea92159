namespace Game.UI;

/// <summary>Starts a particle effect when shown and stops it when hidden.</summary>
public sealed class UITweenPlayParticleSystem : UITweenBase
{
    public required SceneObject Eff { get; init; }

    public override void Init() => Eff.SetActive(false);

    public override async Task Show()
    {
        Eff.SetActive(true);
        await NextFrame();
    }

    public override async Task Hide()
    {
        Eff.SetActive(false);
        await NextFrame();
    }
}
