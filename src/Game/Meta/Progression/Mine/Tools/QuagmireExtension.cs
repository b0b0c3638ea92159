using Game.Data;

namespace Game.Meta;

public static class QuagmireExtension
{
    /// <summary>The resource of which each use of the tool spends one unit.</summary>
    public static EResource GetResource(this EQuagmireBooster booster) => booster switch
    {
        EQuagmireBooster.Drill => EResource.Drill,
        EQuagmireBooster.Bomb => EResource.Bomb,
        _ => EResource.Hoek,
    };

    /// <summary>The tool that spends the resource; the pick for any other resource.</summary>
    public static EQuagmireBooster GetBooster(this EResource resource) => resource switch
    {
        EResource.Drill => EQuagmireBooster.Drill,
        EResource.Bomb => EQuagmireBooster.Bomb,
        _ => EQuagmireBooster.Hoek,
    };
}
