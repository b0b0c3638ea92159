namespace Game.Data;

public sealed class EnemySkinTable : DataTable<string, EnemySkinEntity>
{
    internal override void Add(object row, TableReader reader)
    {
        var skin = (EnemySkinEntity)row;
        skin.Enemy = reader.Tables.Enemy.Get(skin.Id)
            ?? throw new TableException($"{skin.Id} is no enemy of the enemy table", nameof(skin.Id));
        base.Add(row, reader);
    }
}

/// <summary>The figure and skin of an enemy that defends the tower hall.</summary>
public sealed record EnemySkinEntity(string Id, [property: Needs(ContentKind.Template, "Figure/{0}")] string SkeletonPath, string InitialSkin)
{
    public EnemyEntity Enemy { get; internal set; } = null!;

    public bool IsBoss => Enemy.IsBoss;
}
