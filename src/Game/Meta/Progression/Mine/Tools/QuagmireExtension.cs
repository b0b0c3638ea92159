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
}
