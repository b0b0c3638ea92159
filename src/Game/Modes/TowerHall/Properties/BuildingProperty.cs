namespace Game.Modes;

/// <summary>One thing that a building does at one level.</summary>
/// <param name="Key">One of <see cref="EBuildingProperty"/>.</param>
public abstract record BuildingProperty(string Key)
{
    /// <summary>Selects the title of the property's row on the building panel; empty for a property that has no row.</summary>
    public virtual string KeyPrefab => Key;

    /// <summary>Fills the parameter of the title.</summary>
    public virtual string Name => "";

    public virtual string GetDescription() => "";
}
