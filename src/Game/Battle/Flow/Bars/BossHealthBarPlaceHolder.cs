using System.Numerics;

namespace Game.Battle;

/// <summary>The place of boss bars in the HUD. Several bars are stacked.</summary>
public sealed class BossHealthBarPlaceHolder : Widget
{
    private const float Pitch = 1.1f;

    /// <summary>The size of one bar with its name, whose middle is the middle of the bar alone.</summary>
    public BossHealthBarPlaceHolder()
    {
        (Size, Anchor, At) = (new Vector2(740, 108), Anchor.Top.By(0.5f, 0.25f), new Vector2(20, -96));
        TouchMode = TouchMode.Transparent;
        Add(new SeeThrough { IsForHero = true });
    }

    protected override void OnCreated() => Listen(EventKey.OnHealthBarSpawn, (bar, _) =>
    {
        if (bar is not BossHealthBar)
            return;

        // A graphic finds out when it is enabled whether the world or a widget draws it.
        bool wasActive = bar.Object.IsActive;
        bar.SetActive(false);
        bar.Object.SetParent(this);
        bar.SetActive(wasActive);
    });

    protected override void OnUpdate(float delta)
    {
        for (int i = 0; i < Children.Count; i++)
            Children[i].LocalPosition = new Vector2(0, -i * Pitch);
    }
}
