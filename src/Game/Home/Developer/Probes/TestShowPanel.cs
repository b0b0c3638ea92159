using Game.UI;

namespace Game.Home;

/// <summary>Creates and prepares any panel without showing it, to see whether it can be built.</summary>
public sealed class TestShowPanel : UICheat
{
    public override void Init()
    {
        UICheatChoice<Type> type = new(PanelManager.PanelTypes.OrderBy(static one => one.Name), static (one, _) => one.Name);
        Add(CheatKit.Line("Panel", type, new UIButtonCheat("Create", () => Cast(type.Value))));
    }

    private static void Cast(Type type)
    {
        try
        {
            PanelManager.Create(type).Destroy();
            PanelManager.ShowToast($"{type.Name} was created");
        }
        catch (Exception error)
        {
            CheatKit.Refuse($"{type.Name} cannot be created here: {error.GetBaseException().Message}");
        }
    }
}
