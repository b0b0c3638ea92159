using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The mine, and the camp that leads to it and to the workshop. It starts after the technology, whose stats it reads.</summary>
public sealed class MineFeature : Feature
{
    /// <summary>The picks from which a visit is worth a red dot.</summary>
    internal const int PicksForDot = 10;

    public override void AddTables(DatabaseManager tables) => tables.Add<QuagmireTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<QuagmireGameSave>();

    public override void AddServices(Architecture services)
    {
        services.Register<QuagmireServices>();
        services.Register<DigService>();
    }

    public override void Connect(Host host) => host.Get<HomeButtons>().Add(EHomePlace.Left, 60, UIButtonMiningAndTechnology.Create);
}
