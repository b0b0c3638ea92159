using Engine;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class PooledStateTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Pooled_object_starts_with_the_stats_of_its_template_and_reads_the_rows_of_its_new_owner()
    {
        arena.Host.Templates.Add("Test/Shot", () => new SceneObject { Components = [new Shot()] }, isReused: true);
        Shot first = PoolManager.Spawn<Shot>("Test/Shot");
        first.Speed.BaseValue = 9;
        first.Speed.AddModifier(new StatModifier(EStatMod.Flat, 1));
        float configured = first.Stacks.For(new SceneObject { TemplateId = "RailGun" });
        first.Named.SetId("RailGun");
        PoolManager.Despawn(first);

        Shot second = PoolManager.Spawn<Shot>("Test/Shot");
        Assert.Same(first, second);
        Assert.Equal((4, 0), (second.Speed.Value, second.Speed.AttributeModifiers.Count));
        Assert.NotEqual(-1, configured);
        Assert.Equal(-1, second.Stacks.For(new SceneObject { TemplateId = "Kunai" }));
        Assert.Equal("[Kunai]MaxStack", second.Named.SetId("Kunai").ConfigKey);
    }

    private sealed class Shot : Component
    {
        public Stat Speed { get; } = new(4);

        public ValueConfigSearch Stacks { get; } = new("[{0}]MaxStack", -1);

        public ValueConfigSearch Named { get; } = new("[{0}]MaxStack", -1);
    }
}
