using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Nightbriar: opens a flower on a random root and completes. For a short time, each hit of an object on the hero is answered by a
/// thorn from the root nearest to the hero.
/// </summary>
public sealed class Enemy11003_Skill3_Task : RootTask
{
    private const float AnswerSeconds = 3;

    private double lastSpawnTime;
    private bool isListening;

    public ValueConfigSearch ThornPushForce { get; } = new("[{0}]Flower_ThornPushForce");

    public ValueConfigSearch ThornDamageSpacing { get; } = new("[{0}]Flower_ThornDamageSpacing");

    private bool IsAnswering => GameTime.Now - lastSpawnTime < AnswerSeconds;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(Enemy11003_Flower.Address);
    }

    protected override Task Act()
    {
        Spawn(RequireRoots().GetRandomRoot()!);
        lastSpawnTime = GameTime.Now;
        if (!isListening)
            HandToCaster(AnswerHits());
        return Task.CompletedTask;
    }

    /// <summary>The flower has the caster's base damage, without its modifiers.</summary>
    private void Spawn(Enemy11003_TangledRoot root)
    {
        Enemy11003_Flower flower = GameObjectSpawner.Get<Enemy11003_Flower>(Enemy11003_Flower.Address);
        flower.SetPosition(root.GetPosition());
        flower.Rotation = root.Rotation;
        flower.SetActive(true);
        flower.SetUp(new StatGroup().SetBaseValue(StatKey.Dmg, Caster.Stats.GetBaseValue(StatKey.Dmg)));
        flower.StartBehaviours();
    }

    private async Task AnswerHits()
    {
        isListening = true;
        Messenger.AddListener(EventKey.GetHit, OnGetHit);
        try
        {
            await Caster.SkillWork.Until(() => !IsAnswering);
        }
        finally
        {
            Messenger.RemoveListener(EventKey.GetHit, OnGetHit);
            isListening = false;
        }
    }

    private void OnGetHit(DamageSource hit, IDamageDealer? dealer)
    {
        if (IsAnswering && hit.Attacker?.GetCharacterType() == ECharacterType.Object && hit.Defender is { } hero && hero.GetCharacterType() == ECharacterType.Player)
            SpawnThorn(hero);
    }

    private void SpawnThorn(ActorBase defender)
    {
        if (Enemy11003_TangledRootPack.Instance?.GetClosestToPoint(defender.GetMidPos()) is { } root)
            Enemy11003_Thorn.Raise(root, Caster, (GetNearest() ?? defender).GetMidPos(), defender, ThornPushForce.For(Caster), ThornDamageSpacing.For(Caster));
    }
}
