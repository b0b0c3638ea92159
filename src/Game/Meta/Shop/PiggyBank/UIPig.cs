using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A pig whose glass belly fills with coins. A full one shines and hops.</summary>
internal sealed class UIPig : Widget
{
    private const float FillPerSecond = 0.9f;
    private const float HopsPerSecond = 1.4f;

    private readonly Func<float> fullness;
    private readonly WidgetEffect hop;
    private float shown;

    public UIPig(Func<float> fullness)
    {
        this.fullness = fullness;
        Size = new Vector2(620, 540);
        Vector2 belly = new(-44, -22);
        Overlay body = new()
        {
            Children =
            [
                new Image("piggy-bank/pig") { Anchor = Anchor.Fill },
                new Image("piggy-bank/coins") { Size = new Vector2(300, 230), At = belly, Amount = () => shown, FillWay = FillWay.Up },
                new Image("piggy-bank/glass") { Size = new Vector2(340, 270), At = belly },
            ],
        };
        hop = body.AddEffect();
        Children = [new Image(Kit.Rays) { Size = new Vector2(700), Alpha = 0.7f, IsShown = () => shown >= 1, Components = [new Spinner { DegreesPerSecond = 14 }] }, body];
    }

    protected override void OnUpdate(float delta)
    {
        float step = FillPerSecond * delta;
        shown = Math.Clamp(Math.Min(fullness(), 1), shown - step, shown + step);
        float wave = (float)Math.Abs(Math.Sin(RealTime.Now * Math.PI * HopsPerSecond));
        hop.Shift = new Vector2(0, shown >= 1 ? 14 * wave : 0);
        hop.Scale = new Vector2(1, 1 + 0.012f * wave);
    }
}
