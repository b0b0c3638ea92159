using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>Keeps the range stocked: either a mixed crowd, or one chosen enemy to study. Each comes back a while after its death.</summary>
public sealed class RangeFoes(RangeSpawner spawner, IReadOnlyList<(string Id, Vector2 Place)> crowd) : Component
{
    private const float BackAfter = 2.5f;
    private const float DuelDistance = 5;
    private const float FlyingHeight = 3.6f;

    private readonly FlowGroup returns = new();

    /// <summary>The id of the chosen enemy; null for the crowd.</summary>
    public string? Chosen { get; private set; }

    /// <summary>The enemy that the inspector shows and whose skills can be forced.</summary>
    public Character? Watched => spawner.Enemies is [Character first, ..] ? first : null;

    /// <summary>Replaces all enemies. A chosen one appears to the right of a place on the floor.</summary>
    public void Choose(string? id, Vector2 opponentPlace)
    {
        Chosen = id;
        returns.Stop();
        spawner.Clear();
        if (id == null)
        {
            foreach ((string member, Vector2 place) in crowd)
                Add(member, place);
            return;
        }

        bool flies = StepSamples.All.TryGetValue(id, out Func<EnemyTemplate>? sample)
            ? sample().Mover is AirMoveHandler
            : DataManager.Base.Enemy.Get(id)?.MonsterTags.Contains(ETag.EnemyFly) == true;
        Add(id, opponentPlace + new Vector2(DuelDistance, flies ? FlyingHeight : 0));
    }

    protected override void OnDisabled() => returns.Stop();

    private void Add(string id, Vector2 place) => spawner.Spawn(id, place).OnActorDie += () => returns.Delay(BackAfter, () => Add(id, place));
}
