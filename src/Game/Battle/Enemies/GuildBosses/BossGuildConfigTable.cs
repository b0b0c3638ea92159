using Game.Data;

namespace Game.Battle;

/// <summary>One life of a guild boss.</summary>
/// <param name="Id">How often the boss has died before it.</param>
/// <param name="Level">The enemy level of its stats. The first life takes that of its stage instead.</param>
/// <param name="Skin">The number of its look, which also opens its attacks.</param>
public sealed record BossGuildConfigEntity(int Id, [property: Within(1)] int Level, [property: Within(1, 5)] int Skin);

/// <summary>The lives that every guild boss has.</summary>
public sealed class BossGuildConfigTable : DataTable<int, BossGuildConfigEntity>
{
    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static life => life.Id, first: 0);
        foreach ((BossGuildConfigEntity before, BossGuildConfigEntity life) in Rows.Zip(Rows.Skip(1)))
            check.Require(life, life.Level > before.Level, "the levels must rise");
    }
}
