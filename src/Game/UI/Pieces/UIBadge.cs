using Game.Core;

namespace Game.UI;

/// <summary>A red dot that pops from time to time. Its conditions are components of its parent or above.</summary>
public sealed class UIBadge : Mark
{
    private const float Rest = 4;

    public UIBadge() => Add(new NotifiableMono());

    protected override float Pulse
    {
        get
        {
            float time = RealTime.Now.Within(Rest) / 0.4f;
            return time < 1 ? 1 + 0.3f * MathF.Sin(time * MathF.PI) : 1;
        }
    }
}
