using Engine;

namespace Game.Visuals;

/// <summary>Cycles the sprite of its object through a sheet. After being disabled it continues where it stopped.</summary>
public sealed class AnimationSheetRunner(params IReadOnlyList<Sprite> sprites) : Component
{
    private float time;
    private int index;

    public float Fps { get; init; } = 60;

    private SpriteGraphic Renderer => field ??= Get<SpriteGraphic>();

    protected override void OnUpdate(float delta)
    {
        if (time > 0)
        {
            time -= delta;
            return;
        }

        time = 1 / Fps;
        Renderer.Sprite = sprites[index];
        index = (index + 1) % sprites.Count;
    }
}
