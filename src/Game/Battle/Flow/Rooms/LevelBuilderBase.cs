namespace Game.Battle;

/// <summary>Creates the scene objects of a stage's room: map, background and exit.</summary>
public abstract class LevelBuilderBase : Component
{
    public virtual Map? CurrentMap => null;

    public IGroupNpcSpawn? GetNpcSpawns() => CurrentMap?.GroupNpcSpawn;

    /// <param name="mapId">The address of the map's template.</param>
    public abstract Map SetUp(string mapId);

    public abstract void SetUpBackGround(SceneObject backGround);

    public virtual Portal? SetUpPortal(bool isBuffPortal) => null;

    /// <summary>Removes the current room, if there is one.</summary>
    public abstract void Destroy();
}
