namespace Game.UI;

/// <summary>Starts a particle effect when shown and stops it when hidden.</summary>
public sealed class UITweenPlayParticleSystem : UITweenBase
{
    public required SceneObject Effects { get; init; }

    public override void Init() => Effects.SetActive(false);

    public override async Task Show()
    {
        Effects.SetActive(true);
        await NextFrame();
    }

    public override async Task Hide()
    {
        Effects.SetActive(false);
        await NextFrame();
    }
}
