using Game.Battle;

namespace Game.Tests.Flow;

/// <summary>A boss without skills for the boss rooms whose own boss has no template.</summary>
internal static class StandInBoss
{
    public static void Register(Templates templates)
    {
        foreach (string address in ((string[])["Enemy/Boss_10", "Enemy/Boss_30"]).Where(address => !templates.Has(address)))
            templates.Add(address, static () => EnemyFamilies.Boss(new EnemyBody("Elderknot", 2, 3)).Build());
    }
}
