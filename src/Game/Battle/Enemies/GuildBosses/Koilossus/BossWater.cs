using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A guild boss that grows with each look. Its figure, its body and its one hit box grow together.</summary>
/// <param name="drawn">Its measures at the size in which it is drawn.</param>
public sealed class BossWater(EnemyBody drawn) : BossGuild
{
    /// <summary>Its height in each look, from the first on.</summary>
    private readonly ValueConfigSearch heights = new("[{0}]Heights");

    public BoxCollider HitBox => field ??= Object.FindBelow<HitBox>(withInactive: true)!.Get<BoxCollider>();

    protected override void SetUp()
    {
        base.SetUp();
        Grow();

        // The contact damage takes its shape from the body.
        BehaviourHandler?.SetUp(this);
    }

    protected override void LevelUp()
    {
        base.LevelUp();
        Grow();
    }

    private void Grow()
    {
        IReadOnlyList<float> byLook = heights.BoundTo(Object).FloatsArray;
        float scale = byLook.Count == 0 ? 1 : byLook[Math.Clamp(Level - 1, 0, byLook.Count - 1)] / drawn.Top;
        Vector2 size = new Vector2(drawn.Width, drawn.Height) * scale;
        foreach (BoxCollider box in (BoxCollider[])[Get<BoxCollider>(), HitBox])
            (box.Size, box.Offset) = (size, new Vector2(0, size.Y / 2));

        MidTransform!.LocalPosition = new Vector2(0, size.Y / 2);
        AnimationHandler!.Anim!.Object.LocalScale = new Vector2(scale);
        Get<GroundShadow>().Width = size.X;
    }
}
