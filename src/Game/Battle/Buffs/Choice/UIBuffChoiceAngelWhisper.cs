using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The choice that an angel offers: one of its cards always heals.</summary>
public sealed class UIBuffChoiceAngelWhisper() : UIBuffChoicePanel(EPickBuffType.Angel, "SkillChoice/AngelTitle", ElementShades.Ally.Base);
