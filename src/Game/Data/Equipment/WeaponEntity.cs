namespace Game.Data;

/// <summary>How a gun shoots. Its id is that of the item.</summary>
public sealed class WeaponEntity
{
    public string Id { get; init; } = "";

    /// <summary>Shots a second.</summary>
    [Within(0.01)]
    public float FireRate { get; init; }

    [Within(0.01)]
    public float BulletVelocity { get; init; }

    /// <summary>The share of the wielder's damage that one shot deals.</summary>
    [Within(0.01)]
    public float OutputDmg { get; init; }

    public EquipmentEntity EquipmentEntity { get; internal set; } = null!;
}
