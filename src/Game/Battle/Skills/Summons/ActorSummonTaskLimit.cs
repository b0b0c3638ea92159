using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Summons minions while fewer than a maximum are alive. They die with the caster, also those that arrive later.</summary>
public class ActorSummonTaskLimit : ActorSummonTask
{
    private readonly List<ActorBase> miniEnemies = [];
    private bool isListening;
    private bool isParentDie;

    public ValueConfigSearch MaxMiniEnemies { get; init; } = new("[{0}]MaxMiniEnemies");

    /// <summary>The effect at each minion's place.</summary>
    public string VfxSpawn { get; init; } = "";

    /// <summary>True: the step shows <see cref="VfxSpawn"/> and the minion is there at once. False: the spawner opens it as a portal.</summary>
    public bool IsUsePortal { get; init; } = true;

    /// <summary>The minions of this step that are alive.</summary>
    protected IReadOnlyList<ActorBase> MiniEnemies
    {
        get
        {
            miniEnemies.RemoveAll(static mini => mini.IsDead || !mini.IsEnabled);
            return miniEnemies;
        }
    }

    protected int FreePlaces => MaxMiniEnemies.IntFor(Caster) - MiniEnemies.Count;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(VfxSpawn);
    }

    protected override Task Act()
    {
        ListenForDeaths();
        return FreePlaces > 0 ? base.Act() : Task.CompletedTask;
    }

    protected override async Task Spawn(int index, Vector2 position)
    {
        ActorBase caster = Caster;
        if (IsUsePortal)
            ShowEffect(VfxSpawn, position);

        if (await new Offspring(caster, EnemyId).Spawn(position, usePortal: !IsUsePortal, vfxSpawn: IsUsePortal ? "" : VfxSpawn) is { } mini)
            Adopt(mini);
    }

    /// <summary>Counts a minion towards the limit, or removes it if the caster has died meanwhile.</summary>
    protected void Adopt(ActorBase mini)
    {
        if (isParentDie)
            mini.DeadForce();
        else
            miniEnemies.Add(mini);
    }

    /// <summary>Any actor has died.</summary>
    protected virtual void MiniDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead != Runner.Caster || isParentDie)
            return;

        isParentDie = true;
        foreach (ActorBase mini in MiniEnemies.ToArray())
            mini.DeadForce();
        miniEnemies.Clear();
    }

    private void ListenForDeaths()
    {
        if (isListening)
            return;

        isListening = true;
        ActorBase.OnDie += MiniDie;
        Runner.Undo(() =>
        {
            isListening = false;
            ActorBase.OnDie -= MiniDie;
        });
    }
}
