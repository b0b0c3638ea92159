/*
 * Enters each enemy's name with a factory, so a skeleton is built when its factory is called and
 * not during registration.
 */
namespace Game.Visuals;

/// <summary>The ordinary enemies of the first world.</summary>
internal static partial class World1EnemyFigures
{
    public static void Register()
    {
        // Mossback and Bloomback share one builder and differ in name and sprite set; the lambdas
        // supply those arguments, where the other builders take none.
        EnemyFigures.All.Add("Mossback", () => Mossback("Mossback", "enemy-mossback"));
        EnemyFigures.All.Add("Bloomback", () => Mossback("Bloomback", "enemy-bloomback"));
        EnemyFigures.All.Add("Logback", Logback);
        EnemyFigures.All.Add("Duskwing", Duskwing);
        EnemyFigures.All.Add("Cloverhead", Cloverhead);
        EnemyFigures.All.Add("Cloverling", Cloverling);
        EnemyFigures.All.Add("Roothorn", Roothorn);
        EnemyFigures.All.Add("Ferntail", Ferntail);
        EnemyFigures.All.Add("Bellmouth", Bellmouth);
        EnemyFigures.All.Add("Burrbelly", Burrbelly);
        EnemyFigures.All.Add("Ringback", Ringback);
        EnemyFigures.All.Add("Slingtail", Slingtail);
        EnemyFigures.All.Add("Thornfist", Thornfist);
        EnemyFigures.All.Add("Reedlung", Reedlung);
    }
}
