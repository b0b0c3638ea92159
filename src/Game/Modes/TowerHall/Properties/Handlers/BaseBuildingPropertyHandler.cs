namespace Game.Modes;

/// <summary>Watches one property of a building in the player's base, for the signs on the building's plate.</summary>
public abstract class BaseBuildingPropertyHandler(BuildingSave save)
{
    /// <summary>The property's sign as of the last update.</summary>
    public EBuildingSign Sign { get; private set; }

    protected BuildingSave Save => save;

    public void OnUpdate() => Sign = save.State == EBuildingState.Built ? FindSign() : EBuildingSign.None;

    protected abstract EBuildingSign FindSign();
}
