namespace Game.Core;

/// <summary>Shows one effect at a fixed point. Events switch it on and off.</summary>
public sealed class EffectAddressableObjectSpawn : Component
{
    private Ref<EffectAbstract> effect;

    public required string EffectPrefab { get; init; }

    public required SceneObject Point { get; init; }

    public void Spawn()
    {
        DeSpawn();
        EffectAbstract shown = PoolManager.Spawn<EffectAbstract>(EffectPrefab);
        shown.Position = Point.Position;
        shown.Active();
        effect = shown.Ref();
    }

    public void DeSpawn() => effect.Value?.Deactivate();
}
