using Game.UI;

namespace Game.Home;

/// <summary>Opens the stat inspector.</summary>
public sealed class UIDebugButtonShowStat() : UIButtonCheat("Stats", static () => PanelManager.Open<UIDebugStatPanel>());
