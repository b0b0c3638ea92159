using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>Starts the floor that the run save holds, whether it is unlocked or not. Only developers see it.</summary>
public sealed class UIButtonTowerMode(TowerService tower, TowerSessionSave session) : UIButtonCheat("Play Saved Floor", () => tower.Start(session.CurrentStage));
