using Game.Core;

namespace Game.UI;

/// <summary>A red dot that pops now and then. Reasons hang beside it or above it.</summary>
public sealed class UIBadge : Mark
{
    private const float Rest = 4;

    public UIBadge() => Add(new NotifiableMono());

    protected override float Pulse
    {
        get
        {
            float time = (float)(RealTime.Now % Rest) / 0.4f;
            return time < 1 ? 1 + 0.3f * MathF.Sin(time * MathF.PI) : 1;
        }
    }
}
