using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Creates rooms from map templates, and places the portal on the ground below the map's anchor.</summary>
public sealed class DungeonLevelBuilder : LevelBuilderBase
{
    private const float RayLift = 1;
    private const float RayLength = 4;

    private readonly List<SceneObject> parts = [];
    private Map? map;

    public override Map? CurrentMap => map;

    public override Map SetUp(string mapId)
    {
        Templates templates = Host.Current.Templates;
        if (!templates.Has(mapId))
            throw new InvalidOperationException($"There is no map \"{mapId}\".");

        return map = Place(templates.Create(mapId)).Get<Map>();
    }

    public override void SetUpBackGround(SceneObject backGround) => Place(backGround);

    public override Portal SetUpPortal(bool isBuffPortal)
    {
        Vector2 anchor = map!.PortalPoint.Position;
        SceneObject portal = Host.Current.Templates.Create(isBuffPortal ? PortalTemplates.Buff : PortalTemplates.Normal);
        portal.LocalPosition = Physics.Ray(anchor + new Vector2(0, RayLift), new Vector2(0, -RayLength), Layers.Solid)?.Point ?? anchor;
        return Place(portal).Get<Portal>();
    }

    public override void Destroy()
    {
        foreach (SceneObject part in parts)
            part.Destroy();
        parts.Clear();
    }

    private SceneObject Place(SceneObject part)
    {
        parts.Add(part);
        return Object.Add(part);
    }
}
