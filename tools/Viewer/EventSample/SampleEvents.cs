/*
 * Declares the three messages of the sample round, which carry nothing, the killed object and the
 * number of kills.
 */
using Engine;
using Game.Core;

namespace Viewer;

internal sealed class GameStartEventArgs : BaseEventArgs<GameStartEventArgs>;

internal sealed class EnemyKillEventArgs(SceneObject enemy) : BaseEventArgs<EnemyKillEventArgs>
{
    public SceneObject Enemy => enemy;
}

internal sealed class GameEndEventArgs(int enemyKilled) : BaseEventArgs<GameEndEventArgs>
{
    public int EnemyKilled => enemyKilled;
}
