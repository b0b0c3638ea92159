/*
 * Shows the sign that fits a challenge and keeps one widget per kind. Show creates a kind's sign
 * from its template on first use, hides the one shown before, and then passes the new data on, so
 * a repeated kind only gets fresh numbers or a portrait.
 */
using System.Numerics;
using Game.Core;

namespace Game.Modes;

/// <summary>Shows the sign of any challenge at any size. The signs are cached, so that a recycled row allocates nothing.</summary>
public sealed class UITowerSign : Widget
{
    private readonly Dictionary<EChallenge, UITowerBaseIconChallenge> icons = [];
    private readonly float scale;
    private UITowerBaseIconChallenge? shown;

    public UITowerSign(float diameter)
    {
        Size = new Vector2(diameter);
        // Signs are built at 256 and scaled as a whole: a diameter of 92 gives about 0.36.
        scale = diameter / UITowerBaseIconChallenge.Diameter;
        TouchMode = TouchMode.Transparent;
    }

    public void Show(ChallengeData data)
    {
        if (!icons.TryGetValue(data.Challenge, out UITowerBaseIconChallenge? icon))
        {
            icon = (UITowerBaseIconChallenge)Host.Current.Templates.Create(string.Format(AddressableName.TowerIconChallenge, data.Challenge));
            icon.LocalScale = new Vector2(scale);
            icons[data.Challenge] = Add(icon);
        }

        if (icon != shown)
            shown?.SetActive(false);
        shown = icon;
        icon.SetActive(true);
        icon.SetData(data);
    }
}
