using Game.Data;

namespace Game.Battle;

/// <summary>Nightbriar: raises thorns from random roots, one after another. Each aims at where the target is at that moment.</summary>
public sealed class Enemy11003_Skill1 : RootTask
{
    public ValueConfigSearch Total { get; } = new("[{0}]Thorns_Total");

    /// <summary>Milliseconds after each thorn.</summary>
    public ValueConfigSearch ThornDelay { get; } = new("[{0}]Thorns_Delay");

    public ValueConfigSearch AttackSpacing { get; } = new("[{0}]Thorns_AttackSpacing");

    public ValueConfigSearch PushForce { get; } = new("[{0}]Thorns_PushForce");

    protected override int RootsNeeded(SceneObject caster) => Total.BoundTo(caster).IntValue;

    protected override Task Act() => GetNearest() == null ? Task.CompletedTask : Join(HandToCaster(SpawnThorns(RequireRoots())));

    private async Task SpawnThorns(Enemy11003_TangledRootPack pack)
    {
        foreach (Enemy11003_TangledRoot root in pack.GetRandom(Total.IntFor(Caster)))
        {
            if (GetNearest() is not { } target)
                return;

            Enemy11003_Thorn.Raise(root, Caster, target.GetMidPos(), target, PushForce.For(Caster), AttackSpacing.For(Caster));
            await Caster.SkillWork.Wait(ThornDelay.IntFor(Caster) / 1000f);
        }
    }
}
