using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Shrinks the owner, hit box included. It runs in the owner's steps, so a hidden hero shrinks once shown again.</summary>
public sealed class TinyOneBuff : AbstractBuff
{
    private const float Seconds = 0.5f;

    private float from = 1;
    private float progress;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Size];

    public override void Play() => (from, progress) = (Caster.Object.LocalScale.Y, 0);

    public override void Exit()
    {
        Caster.Object.LocalScale = Vector2.One;
        base.Exit();
    }

    protected override void OnTick(float dt)
    {
        if (progress >= 1)
            return;

        progress = MathF.Min(progress + dt / Seconds, 1);
        Caster.Object.LocalScale = new Vector2(float.Lerp(from, GetValue(StatKey.Size), Ease.InBack.At(progress)));
    }
}
