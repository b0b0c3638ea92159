using Game.Core;

namespace Game.Meta;

public sealed class QuagmireBoosterSave
{
    public EQuagmireBooster Type { get; set; }

    /// <summary>The refills by ad that are left today.</summary>
    public int AdLeftDay { get; set; } = ConstantValue.QuagmireBoosterAdDay;
}
